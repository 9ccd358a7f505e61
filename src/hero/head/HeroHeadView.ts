/*
 * Draws one hero of a choosable row as a reduced head in front of a picture that marks the chosen
 * one. The row doesn't change the choice itself: a tap sends its hero with `CLICK_EVENT`, and on
 * `UPDATE_SELECT_STATES` it reads `isItemSelected` of its own hero again.
 */
import { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { HeroVo } from '../own/HeroVo';
import { HeroHeadBaseView } from './HeroHeadBaseView';

const SCALE = 0.64;

class SmallHead extends HeroHeadBaseView {
  protected override configUI(): void {
    super.configUI();
    this.scale.set(SCALE);
    this.shownAt = SCALE;
    this.gHeroTypeIcon.visible = false;
  }
}

/** A head in a row from which the player chooses one hero. */
export class HeroHeadView extends BaseItemRenderer<HeroVo> {
  static readonly CLICK_EVENT = 'HERO_HEAD_VIEW_CLICK';
  /** Sent when `isItemSelected` of a hero has changed. */
  static readonly UPDATE_SELECT_STATES = 'HERO_HEAD_VIEW_SELECT';
  static readonly WIDTH = 112;

  private gHead: HeroHeadBaseView;
  private gImgChosen: Image;

  protected override configUI(): void {
    this.width = HeroHeadView.WIDTH;
    this.height = 122;
    this.gImgChosen = this.addChild(new Image('equip_json.chosen_hero_png'));
    this.gHead = this.addChild(new SmallHead());
    this.gHead.y = 6;
    this.gHead.isShowLv = true;
    this.gHead.isShowEmBattleId = false;
    // `this.data` is read at the tap, not here, so a row that has since been given another hero
    // sends the new one.
    this.onTap(this.gHead, () => this.appDispatcher(HeroHeadView.CLICK_EVENT, this.data));
  }

  protected override drawRow(hero: HeroVo): void {
    this.gHead.heroId = hero.heroId;
    this.showChosen();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(HeroHeadView.UPDATE_SELECT_STATES, this.showChosen);
    // A change sent before the row listens isn't heard, so the mark is brought up to date here.
    this.showChosen();
  }

  private showChosen(): void {
    this.gImgChosen.visible = this.gItemData?.isItemSelected ?? false;
  }
}
