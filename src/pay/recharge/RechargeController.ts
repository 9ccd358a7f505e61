/*
 * Turns a request to buy into an order and then into a payment. `order` looks the good up in
 * `RechargeManager`, asks the order service over HTTP, and `pay` passes a valid answer to the
 * platform or tells the player that there is no order. The goods must have arrived before, so the
 * list is requested at game start and whenever a view asks for it. A logout makes all pending
 * answers void.
 */
import { type Order, WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { ConfigManager } from '#boot/login/ConfigManager';
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { Alert } from '#ui/alert/Alert';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_RECHARGE_LIST, M_PAY_SHOW, M_RECHARGE_LIST } from './messages';
import type { RechargeInfoVo } from './RechargeInfoVo';
import { RechargeManager } from './RechargeManager';
import { RechargeQRcodeView } from './RechargeQRcodeView';

const TEXT_SHIELDED = 1000245;
const TEXT_ORDERING = 7602008;
const STATIC_NO_ORDER = 7;
const STATIC_OK = 3;

/**
 * The shape is only assumed, as the text comes from outside. So every field is optional, and
 * `status` may be a number or a text.
 */
interface OrderReply {
  readonly status?: number | string;
  readonly errorcode?: number | string;
  readonly data?: Partial<Order> | null;
}

/** Orders a good from the order service, and hands the order to the platform, where the player pays. */
export class RechargeController extends Controller {
  /** Counts logouts. An order's answer is ignored if the player has logged out since. */
  private logouts = 0;
  /**
   * The ids of goods that were ordered and not answered yet. A second order for the same good would open the platform's
   * payment dialog twice. The payment itself isn't awaited, since nobody reports a cancelled one.
   */
  private readonly ordered = new Set<string>();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_RECHARGE_VIEW, () => {
      if (mayPay()) PopPanelManager.creatPanel('recharge.RechargeView', true);
    });
    this.addEventListener(EventName.SEND_RECHARGE_BUY, ({ data }) => this.order(data));
    this.addEventListener(EventName.SEND_RECHARGE_DATA, this.askForGoods, this);
    this.addEventListener(EventName.OPEN_RECHARGE_QRCODE, ({ data }) => RechargeQRcodeView.show(data));
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_RECHARGE_LIST, ({ rechargeInfoMsgVo }) =>
      RechargeManager.getInstance().initRechargePanel(rechargeInfoMsgVo),
    );
    this.socket.addMsgListener(M_PAY_SHOW, this.onPayAwardShowHandler, this);
  }

  override gameStartCallBack(): void {
    this.askForGoods();
  }

  /**
   * The set has to be emptied here, because answers from before the logout return early and no
   * longer release their good.
   */
  override clear(): void {
    this.logouts++;
    this.ordered.clear();
  }

  private askForGoods(): void {
    this.socket.request(C_RECHARGE_LIST);
  }

  private onPayAwardShowHandler({ awardList }: M_PAY_SHOW): void {
    if (awardList.length) GetRewardTipsPanel.show(awardList);
  }

  private order({ type, id }: BusData['SEND_RECHARGE_BUY']): void {
    const goods = RechargeManager.getInstance().getRechargeVoByType(type);
    // The list is sorted by price, so without an `id` the first match is the cheapest good.
    const good = goods?.find((good) => !id || good.id === id);
    if (!good || !mayPay()) return;
    Message.say(TEXT_ORDERING);
    // Comes after the message, so a repeated tap still gets a response although nothing more is
    // sent.
    if (this.ordered.has(good.id)) return;
    this.ordered.add(good.id);
    // Keeps the count as it is now; the answer compares it with the count at its arrival.
    const { logouts } = this;
    const url = ConfigManager.getRechargeOrderUrl(good.id, good.price, good.name, ...payer());
    const answer = (reply: string) => {
      if (logouts !== this.logouts) return;
      // Released before `pay`, so the good can be ordered again whatever the answer says.
      this.ordered.delete(good.id);
      this.pay(good, reply);
    };
    // When the request returns false, the good is released at once, or it would stay blocked until
    // logout.
    if (WebInterfaceUtil.getDataXHR(url, answer, this) === false) this.ordered.delete(good.id);
  }

  private pay({ id, name, price }: RechargeInfoVo, text: string): void {
    const reply = parse(text);
    // A `status` of 0 with `errorcode` 12 adds `:12` to the text. An unreadable answer, or a
    // `status` of 1 without an `order_id`, is told without a code.
    if (reply && Number(reply.status) !== 1) tellNoOrder(`:${reply.errorcode ?? ''}`);
    else if (!reply?.data?.order_id) tellNoOrder();
    else WebInterfaceUtil.callSdkPay(reply.data as Order, id, name, price, ...payer());
  }
}

function mayPay(): boolean {
  const isShielded = WebInterfaceUtil.isShieldRecharge();
  if (isShielded) Message.say(TEXT_SHIELDED);
  return !isShielded;
}

/**
 * Spread into both the order URL and the platform call, so the order of the three values matters
 * to both.
 */
function payer(): [id: string, name: string, level: number] {
  const { userId, name } = RoleManager.selfPlayerVo;
  return [userId, name, cityLevel()];
}

/**
 * Yields null for broken JSON and for plain values such as `5`, so `pay` has one case for all of
 * them.
 */
function parse(text: string): OrderReply | null {
  try {
    const reply: unknown = JSON.parse(text);
    return typeof reply === 'object' ? reply : null;
  } catch {
    return null;
  }
}

function tellNoOrder(code = ''): void {
  const text = LanguageUtil.getStaticLanguage;
  Alert.show({ text: text(STATIC_NO_ORDER) + code, yes: text(STATIC_OK) });
}
