/*
 * Shows one pack and starts its purchase. `setData` stores the pack's id, fills the row of items
 * and opens the window; while it is active, news about packs or recharge goods runs `updateView`
 * again. Only the id is kept, and the pack is looked up through the manager whenever it is needed.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Scroller } from '#engine/list/Scroller';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { buyGood, priceText } from '../recharge/goods';
import { SpecialFirstPayManager, type SpecialFirstPayVo } from './SpecialFirstPayManager';

/** The title is the pack's name, which arrives together with its price. */
const TITLE = { height: 34, y: 11, size: 28, color: 0xfbeab8 };
const TEXT_LEFT = 1020342;
const TEXT_SOLD_OUT = 1020343;

/** The window with a pack's contents, and the button that buys it. */
export class SpecialFirstPayAwardPanel extends PopPanel {
  gScroller: Scroller;
  gAwards: PropRow;
  gTxtLeft: Label;
  gBtnBuy: SimpleButton;
  private gPackId: number;

  constructor() {
    super('skins.specialFirstPayAwardViewSkin', Frame.DIALOG_NO_STRIP);
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.close);
    this.onTap(this.gBtnBuy, this.buy);
  }

  /**
   * A new configuration replaces the manager's pack objects, so a stored one would become stale.
   * Null if no pack has the id.
   */
  private get pack(): SpecialFirstPayVo | null {
    return SpecialFirstPayManager.getInstance().getItemById(this.gPackId);
  }

  setData(packId: number): void {
    // Has to come first, since `pack` finds its record by this id.
    this.gPackId = packId;
    this.gAwards.show(this.pack?.awardListShow ?? []);
    this.gAwards.centerIn(this.gScroller.width);
    this.gScroller.scrollH = 0;
    this.updateView();
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_SPECIAL_FIRST_PAY_MAIN_VIEW, this.updateView);
    this.listen(EventName.UPDATE_RECHARGE_VIEW, this.updateView);
  }

  private updateView(): void {
    // Without a pack the title is empty, `left` counts as 0 and the button is disabled. A good
    // that arrives later fills in the title and price through `UPDATE_RECHARGE_VIEW`.
    const good = this.pack?.good ?? null;
    const left = this.pack?.left ?? 0;
    this.setTitle(good?.name ?? '', TITLE.height, TITLE.y, TITLE.size, TITLE.color);
    this.gTxtLeft.text = LanguageUtil.getLanguage(TEXT_LEFT, left);
    this.gBtnBuy.label = priceText(good);
    this.gBtnBuy.enabled = left > 0;
  }

  private buy(): void {
    // Reads `left` again at the moment of the tap, so a pack that has sold out gives a message and
    // no purchase.
    if (this.pack?.left) buyGood(this.pack.good);
    else Message.say(TEXT_SOLD_OUT);
  }
}
