/*
 * Gives rows with the replace skin a treasure grid and one method, `showTreasure`, that fills
 * grid, name and attributes together. A null treasure is allowed and leaves the name empty, so
 * subclasses can use the same call for an empty cell.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { TreasureGrid } from './TreasureGrid';
import { treasureAttributes } from './treasureTexts';

/** The usual space between two attributes, and the height for all of them. */
const LINE_GAP = 8;
const ATTRIBUTES_HEIGHT = 104;

/** A row with a treasure, its attributes and a button. */
export class TreasureRow<Row> extends BaseItemRenderer<Row> {
  gImgTitle: Image;
  gGridPlace: Group;
  gImgEmpty: Image;
  gTxtName: Label;
  gTxtAtts: Label;
  gTxtLimit: Label;
  gBtnReplace: SimpleButton;
  protected readonly gGrid: TreasureGrid;

  constructor() {
    super('skins.treasureReplaceItem');
    this.gGrid = this.gGridPlace.addChild(new TreasureGrid(null, false));
  }

  protected showTreasure(treasure: PropVo | null): void {
    const { hero, other } = treasureAttributes(treasure?.tid ?? 0, 18);
    this.gGrid.setDataByPropVo(treasure);
    this.gTxtName.htmlText = treasure?.colorName ?? '';
    const lines = [...hero, ...other];
    this.gTxtAtts.htmlText = lines.join('\n');
    // The gap shrinks so that many lines still fit. At text size 18, three lines give min(8, 34 -
    // 18) = 8 and five give 20 - 18 = 2. Without lines the division yields Infinity, so 8 remains.
    this.gTxtAtts.lineSpacing = Math.min(LINE_GAP, Math.floor(ATTRIBUTES_HEIGHT / lines.length) - this.gTxtAtts.size);
  }
}
