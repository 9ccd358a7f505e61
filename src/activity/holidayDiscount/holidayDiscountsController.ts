/*
 * Links the shop with the server. The page's order arrives as an event and leaves as a request,
 * while the offers, the purchase counts and the answers go to the manager. The counts are entered
 * into existing offers, so they take effect only after the configuration has created those offers.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { filled } from '#core/wire/values';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { holidayDiscountsManager } from './holidayDiscountsManager';
import {
  C_AA_BUY_DISCOUNTS_BUY,
  Cmd_kv32_16,
  M_AA_BUY_DISCOUNTS_BUY,
  M_AA_BUY_DISCOUNTS_CFG,
  M_AA_BUY_DISCOUNTS_INFO,
} from './messages';

const TEXT_BOUGHT = 1000027;

export class holidayDiscountsController extends Controller {
  private readonly shop = holidayDiscountsManager.getInstance();

  override listNotification(): void {
    // The event carries plain numbers; `filled` puts each pair into the entry type that the
    // command needs.
    this.addEventListener(EventName.REQUEST_BUY_HOLIDAY_DISCOUNTS, ({ data: { list } }) =>
      this.socket.request(C_AA_BUY_DISCOUNTS_BUY, { itemList: list.map((entry) => filled(Cmd_kv32_16, entry)) }),
    );
  }

  override registerMsgHandler(): void {
    const { socket, shop } = this;
    socket.addMsgListener(M_AA_BUY_DISCOUNTS_CFG, shop.onDiscountsConfigHandler, shop);
    socket.addMsgListener(M_AA_BUY_DISCOUNTS_INFO, shop.onDiscountsInfoHandler, shop);
    socket.addMsgListener(M_AA_BUY_DISCOUNTS_BUY, this.onBought, this);
  }

  private onBought(answer: M_AA_BUY_DISCOUNTS_BUY): void {
    // Any value but 0 means a refusal. The basket and the counts then stay as they are, and no
    // award is shown.
    if (answer.succ) return;
    this.shop.onDiscountsBuyHandler(answer);
    Message.say(TEXT_BOUGHT);
    GetRewardTipsPanel.show(answer.awardList);
  }
}
