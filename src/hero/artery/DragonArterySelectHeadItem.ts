/*
 * Draws one hero's head as a cell of a selection list. The row's data is the hero id, and the
 * selected state is kept in nothing but the visibility of the selection picture.
 */
import { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { HeroHeadStarView } from '../head/HeroHeadStarView';
import { addHead, showHero } from './heads';

const SCALE = 0.9;

export class DragonArterySelectHeadItem extends BaseItemRenderer<number> {
  private gHead: HeroHeadStarView;
  private gImgSelect: Image;

  protected override configUI(): void {
    this.width = 142;
    this.height = 160;
    this.touchEnabled = true;
    this.touchArea = true;
    this.gHead = addHead(this);
    this.gHead.scale.set(SCALE);
    // addHead has set this to the cell's own scale, so it must follow the smaller one.
    this.gHead.shownAt = SCALE;
    this.gHead.y = 3;
    this.gImgSelect = this.addChild(new Image('dragonArtery_json.select_pic_png'));
    this.gImgSelect.x = 10;
    this.gImgSelect.visible = false;
  }

  protected override drawRow(heroId: number): void {
    // An id of 0 leaves the head as it was.
    if (heroId) showHero(this.gHead, heroId);
  }

  override get selected(): boolean {
    return this.gImgSelect.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }
}
