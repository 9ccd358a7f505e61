/*
 * The common base for shops that sell goods for an event's own coins. A concrete shop supplies a
 * row class, which knows its request and answer, and an `EventShopKind`, which describes the
 * window. The panel reads the goods from the kind's manager and redraws them on the kind's events,
 * while each row sends its own purchases. The purse is derived from the goods on sale, so it shows
 * just the coins that the shop takes.
 */
import type { BusEvent } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Attempt } from '#core/wire/Attempt';
import type { MessageClass } from '#core/wire/BaseMsg';
import type { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import { PropManager } from '#items/prop/PropManager';
import { tellBought } from '#pay/shop/purchase';
import { type Sale, SaleRow } from '#pay/shop/SaleRow';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { hangList } from '#ui/list/hangList';
import { LumScroller } from '#ui/list/LumScroller';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { OperateActivityVo } from '../operate/OperateActivityVo';
import type { EventGood, EventShopManager } from './EventShopManager';
import type { EventPurchaseMsg } from './messages';

const TEXT_LIMIT = 52012;
const TEXT_TIME_LEFT = 1000450;
const LIMIT_COLOR = '#E2C243';
const GOODS = { left: 14, top: 290, width: 612, height: 770, gap: 6 };

const text = LanguageUtil.getLanguage;

/** A good in an event's shop. A tap buys one, for the event's own coins. */
export abstract class EventShopRow extends SaleRow<EventGood> {
  /**
   * Sends the purchase of the good with this id and returns the attempt, to which
   * `onClickBuyHandler` adds its conditions.
   */
  protected abstract request(id: number): Attempt;

  /** The message class with which this shop answers a purchase. */
  protected abstract get Answer(): MessageClass<EventPurchaseMsg>;

  protected describe({ tid, count, price, payType, limit, hadBuy }: EventGood): Sale {
    const bought = limit ? text(TEXT_LIMIT, HtmlUtil.color(`${hadBuy}/${limit}`, LIMIT_COLOR)) : '';
    // A limit of 0 means no limit, so such a good has no limit text and never sells out. With a
    // limit of 5, it shows `2/5` after two purchases and is sold out at `5/5`.
    return { tid, count, limit: bought, payType, price, isHot: false, isSoldOut: limit > 0 && hadBuy >= limit };
  }

  onClickBuyHandler(): void {
    // The values are taken out before the request, so the notice names the good that was tapped
    // even if the row shows another one by then.
    const { id, tid, count, price, payType } = this.data;
    if (!MoneyUtil.judgeMeetMoneyCount(payType, price)) return;
    // A `succ` of 0 means success, anything above it a refusal. Both conditions compare the id,
    // because all goods of the shop share one answer class. A refusal ends the attempt without the
    // notice of purchase.
    this.request(id)
      .until(this.Answer, (answer) => answer.id === id && !answer.succ)
      .unless(this.Answer, (answer) => answer.id === id && answer.succ > 0)
      .done(() => tellBought(PropManager.getInstance().getPropConfigData(tid)?.name ?? '', count));
  }
}

/**
 * What sets one event's shop apart from another.
 */
interface EventShopKind {
  readonly Row: CellSource;
  readonly manager: EventShopManager;
  readonly title: number;
  /** The picture at the top of the window. */
  readonly booth: string;
  /** The id of the text on that picture. */
  readonly slogan: number;
  /** The events after which the list has to be redrawn. */
  readonly updates: readonly BusEvent[];
}

/** A shop for an event's own coins, with the player's coins shown above the goods. */
export abstract class EventShopPanel extends PopPanel {
  gImgBooth: Image;
  gTxtSlogan: Label;
  gTxtTime: Label;
  /** Has room for three kinds of coins. */
  gPurse: Group;
  gList: LumScroller;
  private readonly gKind: EventShopKind;

  constructor(kind: EventShopKind) {
    super('skins.EventShopPanel', Frame.MAIN_RISING);
    const { left, top, width, height, gap } = GOODS;
    this.gKind = kind;
    this.gList = this.addChild(new LumScroller(kind.Row, width, height, 0, gap));
    hangList(this.gList, left, top);
    this.gImgBooth.source = kind.booth;
    this.gTxtSlogan.textId = kind.slogan;
    this.setImgTitle(kind.title);
  }

  /** Opens the shop, which closes itself when the event ends. */
  setData(activity: OperateActivityVo): void {
    this.open();
    const write = (left: number) => text(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds10(left));
    // When the time is up, the dialogs on top of this window are closed before the window itself.
    countDown(this.gTxtTime, activity.endTime, write, () => {
      PopPanelManager.closeDialogsOn(this);
      this.close();
    });
  }

  override active(): void {
    super.active();
    // A change of money redraws only the purse and leaves the list alone.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.showPurse);
    for (const event of this.gKind.updates) this.listenPerFrame(event, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // `shopList` builds new goods at each read, so the rows get the current purchase counts.
    this.gList.updateData(this.gKind.manager.shopList);
    this.showPurse();
  }

  private showPurse(): void {
    // The distinct coin types in ascending order: goods paid with 7, 3 and 7 give [3, 7].
    const coins = [...new Set(this.gKind.manager.shopList.map(({ payType }) => payType))].sort((a, b) => a - b);
    // The skin fixes the number of parts. With two coin types the third part is hidden, and types
    // beyond the last part are not shown.
    this.gPurse.children.forEach((part, at) => {
      // Each part must hold the icon first and the amount second.
      const [icon, amount] = part.children as [Image, Label];
      part.visible = at < coins.length;
      if (!part.visible) return;
      icon.source = MoneyUtil.getMoneyIconUrlByType(coins[at]);
      amount.text = MoneyUtil.formatMoney(MoneyUtil.getMoneyCountByType(coins[at]));
    });
  }
}
