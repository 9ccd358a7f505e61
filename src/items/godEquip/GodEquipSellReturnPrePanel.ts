/*
 * Shows how many pieces are about to be sold and what comes back for them, and sends the sale once
 * the player confirms. Each time the panel becomes active it reads the chosen pieces from
 * GodEquipManager, and the count, the returns and the request all use that one list.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Scroller } from '#engine/list/Scroller';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { GodEquipManager } from './GodEquipManager';

const TITLE = 445;
const TEXT_COUNT = 994766;

export class GodEquipSellReturnPrePanel extends PopPanel {
  gTxtCount: Label;
  gScroller: Scroller;
  gReturns: PropRow;
  gBtnCancel: SimpleButton;
  gBtnSell: SimpleButton;
  /** The pieces whose price is shown. Only these are sold, even if more have come into the bag meanwhile. */
  private pieces: readonly PropVo[];

  constructor() {
    super('skins.godEquipSellReturnViewSkin', Frame.DIALOG);
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnCancel, this.close);
    this.onTap(this.gBtnSell, () => {
      // The list is read at the tap, so it is the one from the latest opening. The panel closes
      // with the attempt, which waits for an update of the bag.
      const order = attempt(EventName.REQUEST_GOD_EQUIP_ONE_KEY, this.pieces);
      this.closeAfter(order.until(BagManager.getInstance(), BagManager.UPDATE));
    });
  }

  override active(): void {
    super.active();
    const pieces = GodEquipManager.getInstance().piecesToSell;
    this.pieces = pieces;
    const returns = Object.entries(BagManager.getInstance().getReturnByPropList(pieces));
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_COUNT, HtmlUtil.color(pieces.length, ColorUtil.RED_STR));
    // Entries with a count of 0 are dropped, and the keys, which are strings, become template ids
    // again.
    this.gReturns.show(returns.flatMap(([tid, count]) => (count ? { tid: Number(tid), count } : [])));
    // Centres a short list: 300 high in a scroller of 400 gives y = 50. A list of 500 would give
    // -50, so it is held at 0 and its top stays within reach. The height is right only after
    // `show`.
    this.gReturns.y = Math.max(0, (this.gScroller.height - this.gReturns.height) / 2);
    this.gScroller.scrollV = 0;
  }
}
