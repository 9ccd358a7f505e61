/*
 * Draws a piece as a list row with its wearer, attributes and change in fight, and sends the order
 * to put it on or take it off. The `op` given at construction fixes both the look of the button
 * and the order it sends. `drawRow` compares the piece with what the hero in `GodEquipController`
 * wears in the same slot.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { FightChange } from '#ui/item/FightChange';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { WearOp } from './commands';
import { GodEquipController } from './GodEquipController';
import { GodEquipRows } from './GodEquipRows';

const TEXT_TAKE_OFF = 33115;
/** The width for the names of the piece and its wearer. */
const NAMES_WIDTH = 286;

/**
 * Puts a line break before entries 2, 4 and so on, and two spaces before the odd ones. Five
 * attributes thus give lines of two, two and one; an empty list gives an empty string.
 */
function twoToALine(attributes: readonly Attribute[]): string {
  const entries = attributes.map(({ type, value }, at) => {
    const before = at % 2 ? '  ' : at ? '\n' : '';
    return before + AttConst.getAttNameAndValue2(type, value, '#e3e3e4', 18, '#e3e3e4', 18, '', '');
  });
  return entries.join('');
}

/** A row with a piece that the hero can wear, or that he wears. */
export class GodEquipWearItem extends BaseItemRenderer<PropVo> {
  gImgBg: Image;
  gGrid: PropGrid;
  gNames: Group;
  gTxtName: Label;
  gTxtWearer: Label;
  gTxtBase: Label;
  gTxtRandomCaption: Label;
  gTxtRandom: Label;
  gChange: FightChange;
  gBtnWear: SimpleButton;

  /**
   * The default serves the scroller of the wear panel, which is handed just the class; the row for
   * the worn piece passes `TAKE_OFF`.
   */
  constructor(private readonly op: number = WearOp.PUT_ON) {
    super('skins.godEquipWearItem');
    this.onTap(this.gBtnWear, this.send);
    if (op === WearOp.PUT_ON) return;
    this.gImgBg.source = 'godEquip_json.wearItemBg_png';
    this.gBtnWear.source = 'skin_button_json.skin_button_4_png';
    this.gBtnWear.textId = TEXT_TAKE_OFF;
  }

  protected override drawRow(piece: PropVo): void {
    const heroes = HeroManager.getInstance();
    const worn = heroes.getHeroGodEquipBySubtype(GodEquipController.getInstance().wearHeroId, piece.subtype);
    this.gGrid.setDataByPropVo(piece);
    this.gTxtName.htmlText = piece.colorName;
    this.gTxtWearer.htmlText = heroes.getOneHeroInfoMsg(piece.heroId)?.colorName ?? '';
    // Must follow both texts, since they set the width. At 572 the scale is 0.5; names narrower
    // than 286 keep scale 1.
    this.gNames.scale.set(Math.min(1, NAMES_WIDTH / this.gNames.width));
    // An empty slot counts as 0. A piece with fight 500 gives 80 against a worn one of 420, and
    // 500 against none.
    this.gChange.change = piece.fight - (worn?.fight ?? 0);
    this.gTxtBase.htmlText = twoToALine(GodEquipRows.getInstance().kindOf(piece)?.baseAttr ?? []);
    this.gTxtRandom.htmlText = twoToALine(piece.godEquipRandAttrList.map(({ attrData }) => attrData));
    // The base text has one line or more, so the random part is placed below its measured height.
    this.gTxtRandomCaption.y = this.gTxtRandom.y = this.gTxtBase.y + this.gTxtBase.textHeight + 10;
    this.gTxtRandomCaption.visible = piece.godEquipRandAttrList.length > 0;
  }

  private send(): void {
    // `oldHeroId` is the piece's present wearer. The hero for whom the panel is open isn't part of
    // this event.
    const { id, subtype: type, heroId: oldHeroId } = this.data;
    this.appDispatcher(EventName.GOD_EQUIP_WAER, { op: this.op, id, type, oldHeroId });
  }
}
