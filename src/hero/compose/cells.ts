/*
 * Draws the small parts of both pages: slots, list cells and camp buttons. Slots and card cells
 * just show what they are handed, while a camp button follows the compose manager and updates its
 * own dot.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import type { PropVo } from '#items/prop/PropVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { campIconOf } from '../head/heroLooks';
import { HeroSoulSelectItem } from '../star/material/HeroSoulSelectItem';
import { HeroCardComposeManager } from './HeroCardComposeManager';
import type { HeroComposeGridVo } from './records';

const TEXT_PICK_BELOW = 994452;
const DIMMED = 0x606060;
const PLAIN = 0xffffff;

/** A slot around the furnace. */
export class HeroCardComposeSelectGrid extends BaseContainer {
  gGrid: PropGrid;
  gGroupEmpty: Group;

  constructor() {
    super('skins.heroCardComposeSelectGrid');
  }

  protected override configUI(): void {
    this.onTap(this.gGroupEmpty, () => Message.say(TEXT_PICK_BELOW));
  }

  /**
   * Exactly one of the two is visible, so the hint to pick a card can be tapped only while the
   * slot is empty.
   */
  setData(card: PropVo | null): void {
    this.gGrid.setDataByPropVo(card);
    this.gGrid.visible = !!card;
    this.gGroupEmpty.visible = !card;
  }
}

/** A cell of the card list. */
export class HeroComposeGrid extends BaseItemRenderer<HeroComposeGridVo> {
  gGrid: PropGrid;
  gImgTick: Image;

  constructor() {
    super('skins.heroComposeGrid');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    // A tap then counts for the cell as a whole and not for the item picture inside it.
    this.touchChildren = false;
  }

  protected override drawRow(vo: HeroComposeGridVo): void {
    if (!vo) return;
    this.gGrid.setDataByPropVo(vo.propVo);
    // Each look is set in both directions, so a cell that is given another row keeps nothing of
    // the former one.
    this.gGrid.alpha = vo.isSelect ? 0.4 : 1;
    this.gGrid.tint = vo.isMasked ? DIMMED : PLAIN;
    this.gImgTick.visible = vo.isSelect;
  }
}

export class HeroComposeCampItem extends BaseContainer {
  gImgCamp: Image;
  gImgChosen: Image;
  gImgDot: Image;

  constructor(readonly camp: number) {
    super('skins.heroComposeCampItem');
    this.touchEnabled = true;
    this.gImgCamp.source = campIconOf(camp);
  }

  setSelect(selected: boolean): void {
    this.gImgChosen.visible = selected;
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(HeroCardComposeManager.getInstance(), HeroCardComposeManager.UPDATE_FLAG, this.showFlag);
    // The listener reports just later changes, so the first state has to be drawn here.
    this.showFlag();
  }

  private showFlag(): void {
    this.gImgDot.visible = HeroCardComposeManager.getInstance().getFlagByCountry(this.camp);
  }
}

/** A card or a hero that can be decomposed. */
export class HeroSoulDecomposeGrid extends HeroSoulSelectItem {}
