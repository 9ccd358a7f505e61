/*
 * Draws a piece on one side of the star window, with its name, base attributes and random
 * attributes. For the side after a step, `show` compares it with the piece before and brings out
 * what the step gains: base attributes in green with marks, a new random attribute as an unknown
 * row, or, for the next star, a separate group in place of the rows. `clear` hides the side until
 * `show` is called again.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { GodEquipUpgradeStarAttrItem } from './attrRows';
import type { GodEquipConfigVo } from './configs';
import { StarStepGain } from './GodEquipConst';
import { GodEquipRows } from './GodEquipRows';
import { GodEquipTypePreviewView } from './GodEquipTypePreviewView';

const ROW_PITCH = 50;

/** One half of the window that raises stars: the piece before the step, or after it. */
export class StarSide extends BaseContainer {
  gImgBg: Image;
  gGroupPiece: Group;
  gGrid: PropGrid;
  gTxtName: Label;
  gTxtBase: Label;
  gImgRise_0: Image;
  gImgRise_1: Image;
  gImgNew_0: Image;
  gImgNew_1: Image;
  gGroupRows: Group;
  gGroupRolled: Group;
  gBtnTypePreview: SimpleButton;
  private gRows: GodEquipUpgradeStarAttrItem[];
  private kind: GodEquipConfigVo | null;

  constructor() {
    super('skins.godEquipStarSide');
    this.gRows = [0, 1, 2].map((at) =>
      Object.assign(this.gGroupRows.addChild(new GodEquipUpgradeStarAttrItem()), { y: ROW_PITCH * at }),
    );
    // Reads `kind` at the tap, so the tip fits the piece shown last; before the first piece there
    // is none, and no tip opens.
    this.onTap(this.gBtnTypePreview, () => GodEquipTypePreviewView.showTips(this.kind));
  }

  clear(): void {
    this.gGroupPiece.visible = false;
    this.gGrid.setDataByPropVo(null);
  }

  /** Shows a piece. For the side after the step, `step` is its `StarStepGain`, and `before` the present piece. */
  show(piece: PropVo, step = 0, before = piece): void {
    const kind = GodEquipRows.getInstance().kindOf(piece);
    // The base attributes before the step, by which new ones are told from raised ones.
    const had = GodEquipRows.getInstance().kindOf(before)?.baseAttr ?? [];
    const base = kind?.baseAttr ?? [];
    const color = step === StarStepGain.BASE ? ColorUtil.GREEN_STR : '#ffffff';
    // The preview holds a rolled attribute that the player shouldn't take for a promise, so the
    // list is cut to the old length. From one attribute to two, row 0 shows the known one, and
    // rows 1 and 2 have no data and read as unknown.
    const grows = step === StarStepGain.NEW_ATTRIBUTE;
    const attributes = grows
      ? piece.godEquipRandAttrList.slice(0, before.godEquipRandAttrList.length)
      : piece.godEquipRandAttrList;
    this.kind = kind;
    this.gGroupPiece.visible = true;
    this.gGrid.setDataByPropVo(piece);
    this.gTxtName.htmlText = piece.colorName;
    this.gTxtBase.htmlText = base
      .map(({ type, value }) => `${AttConst.getAttName(type)}：${AttConst.getAttValue(type, value, color, 22, '')}`)
      .join('\n');
    const marks = [
      [this.gImgRise_0, this.gImgNew_0],
      [this.gImgRise_1, this.gImgNew_1],
    ];
    // There are two places for marks, one for each of the first two base attributes. If attribute
    // 0 was there before and attribute 1 was not, the first gets the rise mark and the second the
    // new mark. With a single base attribute the second place stays bare.
    marks.forEach(([rise, fresh], at) => {
      const isMarked = step === StarStepGain.BASE && at < base.length;
      const isFresh = !had.some(({ type }) => type === base[at]?.type);
      rise.visible = isMarked && !isFresh;
      fresh.visible = isMarked && isFresh;
    });
    this.gGroupRolled.visible = step === StarStepGain.NEXT_STAR;
    this.gGroupRows.visible = step !== StarStepGain.NEXT_STAR;
    this.gRows.forEach((row, at) => {
      // All three rows stay visible when an attribute is to be added; otherwise just those that
      // have one.
      row.visible = grows || at < attributes.length;
      row.show(attributes[at]?.attrData, kind);
    });
  }
}
