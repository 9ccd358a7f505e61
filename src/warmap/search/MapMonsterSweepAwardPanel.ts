/*
 * Shows the awards of a sweep as a scrolling grid in a dialog. `configUI` builds the list,
 * `showPanel` opens the window and fills it, and `deActive` empties it again, so one list serves
 * each opening.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { BagPropGrid } from '#ui/item/BagPropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TEXT_SWEPT = 1000848;
const PER_ROW = 4;

/** All that a sweep has brought. */
export class MapMonsterSweepAwardPanel extends PopPanel {
  gTxtSwept: Label;
  gListPlace: Group;
  gBtnOk: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.mapMonsterSweepView', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(421);
  }

  protected override configUI(): void {
    // The list takes its size from the placeholder in the skin, so a change of the skin's area
    // needs no change here.
    const { width, height } = this.gListPlace;
    this.gList = this.gListPlace.addChild(new LumScroller(BagPropGrid, width, height, 12, 24));
    this.gList.setOrientation('rows', PER_ROW);
    this.fitTo(this.gList);
    this.onTap(this.gBtnOk, this.closePanel);
  }

  override deActive(): void {
    super.deActive();
    // The list outlives the closing, and would otherwise keep the cells of the last sweep.
    this.gList.updateData([]);
  }

  showPanel(level: number, count: number, awards: readonly PropVo[]): void {
    this.open();
    // The text takes the count first and the level second, the reverse of this method's
    // parameters.
    this.gTxtSwept.htmlText = LanguageUtil.getLanguage(TEXT_SWEPT, count, level);
    this.gList.updateData(awards, true);
  }

  closePanel(): void {
    this.close();
  }
}
