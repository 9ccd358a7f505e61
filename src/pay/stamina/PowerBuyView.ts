/*
 * Shows the player's marching orders, when the next one comes, and the ways to get more: one row
 * for gold, then one row per item that can be used. The rows are built once in `configUI`; while
 * the window is active, changes of the bag refresh the item rows and changes of the player's power
 * refresh the rest. Taps change nothing on the page themselves: the numbers are read again from
 * the managers when an update arrives.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_BUY } from '#core/text/words';
import { Timer } from '#core/time/Timer';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropConst } from '#items/prop/PropConst';
import { PropManager } from '#items/prop/PropManager';
import { M_MANUAL_INFO } from '#player/role/messages';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { dressItemButton, obtainItem } from '#ui/speedUp/itemButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PropShopManager } from '../shop/PropShopManager';

const TITLE = 7602201;
const TEXT_GAIN = 7602202;
const TEXT_NEXT = 7602203;
const TEXT_FULL = 7602204;
const TEXT_RECOVERS = 7602205;
const TEXT_HELD = 7602206;
const TEXT_PURCHASES_LEFT = 7602207;
const TEXT_SOLD_OUT = 7602208;

const text = LanguageUtil.getLanguage;

/** A way to get more marching orders. */
export class PowerRow extends BaseContainer {
  gProp: PropGrid;
  gTxtGain: Label;
  gTxtNote: Label;
  gBtnAct: SimpleButton;

  constructor(act: () => void) {
    super('skins.powerBuyRow');
    this.onTap(this.gBtnAct, act);
  }
}

/** The window in which the player gets marching orders, for gold or from his bag. */
export class PowerBuyView extends PopPanel {
  gTxtPower: Label;
  gTxtRecovery: Label;
  gRows: Group;
  private gGoldRow: PowerRow;
  private gItemRows: Map<number, PowerRow>;

  constructor() {
    super('skins.powerBuyView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    // `gRows` shows the rows in the order they are added, so gold has to come before the items.
    const addRow = (act: () => void) => this.gRows.addChild(new PowerRow(act));
    this.gGoldRow = addRow(() => this.buy());
    this.gGoldRow.gBtnAct.textId = TEXT_BUY;
    // Keyed by item, so that `showItems` can refresh the rows in place instead of building them
    // again.
    this.gItemRows = new Map(PropConst.useAfterBuyList.map((tid) => [tid, addRow(() => this.use(tid))]));
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showItems);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.POWER_UPDATE, this.showPower);
    // The remaining time changes without any event, so it is redrawn by a timer.
    Timer.add(1, 0, this, this.showRecovery);
    this.showPower();
    this.showItems();
  }

  override deActive(): void {
    super.deActive();
    // Must name the same owner and method as the `Timer.add` in `active`; this class stops the
    // timer nowhere else.
    Timer.remove(this, this.showRecovery);
  }

  private showPower(): void {
    const { curPower, maxPower, price, moneyType, count, leftBuyNum, totalBuyNum } = RoleManager.selfPlayerVo.powerVo;
    const row = this.gGoldRow;
    this.gTxtPower.text = `${curPower}/${maxPower}`;
    row.gProp.setData(MoneyUtil.changeTypeToId(moneyType), price);
    row.gTxtGain.text = text(TEXT_GAIN, count);
    row.gTxtNote.text =
      leftBuyNum > 0 ? text(TEXT_PURCHASES_LEFT, price, leftBuyNum, totalBuyNum) : text(TEXT_SOLD_OUT);
    // Redraws the recovery line at once, so that it doesn't contradict the new amount until the
    // next timer tick.
    this.showRecovery();
  }

  private showRecovery(): void {
    // Three cases: a number above 0 is shown as a countdown, null means that the orders are full,
    // and 0 falls through to the text that they are recovering.
    const wait = RoleManager.selfPlayerVo.powerVo.leftReplyTime;
    if (wait) this.gTxtRecovery.text = text(TEXT_NEXT, TimeUtil.getTimeStrBySeconds5(wait, true));
    else this.gTxtRecovery.textId = wait === null ? TEXT_FULL : TEXT_RECOVERS;
  }

  private showItems(): void {
    for (const [tid, row] of this.gItemRows) {
      const item = PropManager.getInstance().getPropConfigData(tid);
      const held = BagManager.getInstance().getPropCountByTid(tid);
      row.gProp.setData(tid);
      // An item without configuration gives a gain of 0 and an empty name instead of failing.
      row.gTxtGain.text = text(TEXT_GAIN, item?.effectParam[1] ?? 0);
      row.gTxtNote.text = text(TEXT_HELD, item?.name ?? '', held);
      dressItemButton(row.gBtnAct, held, PropShopManager.getInstance().fastBuyOffer(tid));
    }
  }

  private use(tid: number): void {
    const item = BagManager.getInstance().getPropByTid(tid);
    // The item's type finds a stack in the bag, but the event needs the id of that stack. Without
    // one, the tap leads to obtaining the item instead.
    if (item) this.appDispatcher(EventName.USE_PROP_BY_ID, { id: item.id, count: 1 });
    else obtainItem(tid);
  }

  private buy(): void {
    const { price, moneyType, count, leftBuyNum } = RoleManager.selfPlayerVo.powerVo;
    // The limit is checked before the money, so a player with no purchases left is told so even if
    // he couldn't pay.
    if (leftBuyNum <= 0) Message.say(TEXT_SOLD_OUT);
    else if (MoneyUtil.judgeMeetMoneyCount(moneyType, price)) {
      // The purchase counts as done when the server reports fewer purchases left than at the tap:
      // with 3 left, a message that still says 3 is passed over and one that says 2 ends the wait.
      // `count` is also from the tap, so the text names the amount that was offered then.
      attempt(EventName.SELF_POWER_BUY, 1)
        .until(M_MANUAL_INFO, ({ buyVo }) => buyVo.leftBuyNum.value < leftBuyNum)
        .done(() => Message.say(TEXT_GAIN, count));
    }
  }
}
