/*
 * Two pop-ups of the lottery: the log of draws and the preview of a wheel's prizes. Of the
 * lottery's data they hold just the wheel's type, which starts at 0 and is to be set from outside.
 * They read the rest from the manager and redraw on its events.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Scroller } from '#engine/list/Scroller';
import type { PropRow } from '#ui/item/PropRow';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type DrawLogEntry, DrawLogRow, DrawLogView } from '../wheel/DrawLogView';
import { LotteryDrawManager } from './LotteryDrawManager';

const TITLE_PREVIEW = 7730301;
const TEXT_WON = 7730306;
const WIDTH = 588;
const COLOUR = '#ede2d1';
/** The lines of other prizes that are shown at once. The player scrolls to the rest. */
const MOST_LINES = 5.5;

const lottery = () => LotteryDrawManager.getInstance();

class LotteryDrawLogItem extends DrawLogRow {}

export class LotteryDrawLogView extends DrawLogView {
  private gType: number;

  constructor() {
    super(LotteryDrawLogItem);
    this.gType = 0;
  }

  /**
   * Stores the wheel without redrawing, so it has to come before the view reads `entries`.
   */
  setType(type: number): void {
    this.gType = type;
  }

  override active(): void {
    super.active();
    this.listen(lottery(), LotteryDrawManager.UPDATE_LOG, this.updateView);
  }

  /**
   * The tabs count from 0 but the manager's lists from 1, so the first tab asks for list 1.
   */
  protected get entries(): readonly DrawLogEntry[] {
    return lottery().getLogListByType(this.gType, this.gTabs.index + 1);
  }
}

/** What lies on a wheel, how likely each prize is, and what a refresh may bring. */
export class LotteryDrawPreviewView extends PopPanel {
  gPrizes: PropRow;
  gTxtOthers: Label;
  gScroller: Scroller;
  gOthers: PropRow;
  type: number;

  constructor() {
    super('skins.lotteryDrawPreviewView', Frame.DIALOG);
    this.type = 0;
    this.setSubImgTitle(TITLE_PREVIEW);
  }

  override active(): void {
    super.active();
    this.listen(lottery(), LotteryDrawManager.UPDATE_PANEL_INFO, this.showPrizes);
    this.listen(lottery(), LotteryDrawManager.UPDATE_REFRESH, this.showPrizes);
    this.showPrizes();
  }

  private showPrizes(): void {
    const { gPrizes, gOthers, gScroller } = this;
    const slots = lottery().getRewardDataByType(this.type);
    const chances = lottery().chancesOf(this.type);
    const others = lottery().otherPrizesOf(this.type);
    gPrizes.show(slots, (cell, at) => {
      // `chances` has to run parallel to `slots`, since both are read at the same place. `Number`
      // drops the zeros that `toFixed` leaves: 12.5 becomes "12.50" and is shown as 12.5%.
      const chance = slots[at].isGone ? LanguageUtil.getLanguage(TEXT_WON) : `${Number(chances[at].toFixed(2))}%`;
      cell.showNameLabel();
      cell.updateName(HtmlUtil.color(chance, COLOUR));
    });
    this.gTxtOthers.visible = others.length > 0;
    gOthers.show(others);
    // If a line holds 5 prizes, 12 prizes need ceil(12 / 5) = 3 lines, while 40 need 8 and are cut
    // to 5.5. Without other prizes the height is 0.
    gScroller.height = Math.min(MOST_LINES, Math.ceil(others.length / gOthers.perLine)) * gOthers.pitchY;
    // Has to follow the line above, as the window's height is derived from the scroller's new one.
    this.setSize(WIDTH, gScroller.y + gScroller.height + 24);
  }
}
