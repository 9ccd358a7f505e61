/*
 * Draws one offer of equipment as a row: the piece, its power, how that compares with the worn
 * piece, and what the hero can do with it. The values come ready in an `EquipOffer`, including the
 * action `choose`, so the row itself doesn't decide between wearing and taking off. `drawRow`
 * fills the row, and a later tap on a button runs the action.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { PropVo } from '#items/prop/PropVo';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { AttConst } from '../att/AttConst';

const TEXT_FIGHT = 7103010;
const TEXT_NEEDS_LEVEL = 7103011;
const MOST_ATTRIBUTES = 2;

export interface EquipOffer {
  readonly piece: PropVo;
  readonly isWorn: boolean;
  /** The level at which the hero can wear the piece; 0 if he can wear it now. */
  readonly needsLevel: number;
  /** The piece's power, less that of the worn piece. */
  readonly gain: number;
  readonly choose: () => void;
}

/** A row with a piece that the hero wears or could wear. */
export class HeroEquipSelectItem extends BaseItemRenderer<EquipOffer> {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtFight: Label;
  gImgTrend: Image;
  gTxtAttributes: Label;
  gImgWorn: Image;
  gTxtLevel: Label;
  gBtnWear: SimpleButton;
  gBtnTakeOff: SimpleButton;

  constructor() {
    super('skins.heroEquipSelectItem');
  }

  protected override configUI(): void {
    // `data` is read on the tap, not when the listener is added, so a row that has been given
    // another offer runs that offer's `choose`.
    this.onTap(this.gBtnWear, () => this.data.choose());
    this.onTap(this.gBtnTakeOff, () => this.data.choose());
  }

  protected override drawRow(offer: EquipOffer): void {
    const { piece, isWorn, needsLevel, gain } = offer;
    this.gProp.setDataByPropVo(piece);
    this.gTxtName.text = piece.name;
    paintName(this.gTxtName, piece.color);
    this.gTxtFight.text = LanguageUtil.getLanguage(TEXT_FIGHT, piece.fight);
    // A gain of 0, as for the worn piece itself, shows no trend. The source set below then stays
    // unseen.
    this.gImgTrend.visible = gain !== 0;
    this.gImgTrend.source = gain > 0 ? 'skin_icon_json.skin_icon_16_png' : 'skin_icon_json.skin_icon_15_png';
    this.gTxtAttributes.htmlText = piece.baseAttList
      .slice(0, MOST_ATTRIBUTES)
      .map(({ type, value }) => AttConst.getAttNameAndValue2(type, value, '#b9a88a', 20, '#ede2d1', 20, ' '))
      .join('　');
    this.gImgWorn.visible = isWorn;
    this.gBtnTakeOff.visible = isWorn;
    // A piece that needs a higher level has no button, but the text with that level instead.
    this.gBtnWear.visible = !isWorn && !needsLevel;
    this.gTxtLevel.text = needsLevel ? LanguageUtil.getLanguage(TEXT_NEEDS_LEVEL, needsLevel) : '';
  }
}
