/*
 * Shows one speed-up item with its stock, price and remaining uses, and decides what a tap on its
 * button does. updateView stores the item, the offer, the action and the march; without a tid,
 * refresh and taps do nothing. Stock and limit aren't kept but read at each refresh and each tap,
 * so the texts can lag behind until refresh runs, while a tap works with current numbers. A use
 * goes out through a new QueueJob for the queue given to the constructor.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { tellToWait } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { PricedGood } from '#pay/shop/PropShopManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { dressItemButton, obtainItem } from '#ui/speedUp/itemButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { QueueJob } from './QueueJob';
import { AddSpeedType } from './QueueType';
import { itemsUnderway } from './underway';

const TEXT_USES_LEFT = 32904;
const TEXT_NO_USES_LEFT = 32926;
/** The kind of queue on which an item can be used only a limited number of times. */
const LIMITED = 1;
/** For each item the id of the parameter with its limit. */
const LIMITS: Readonly<Record<number, number>> = { 111005: 194, 111006: 195 };

interface Queue {
  readonly battleType: number;
  readonly useSpeedPropList: Readonly<Record<string, { readonly times: number }>>;
}

/** An item that speeds up a march: the player uses one, or buys it if he has none. */
export class QueueSpeedUpItemView extends BaseContainer {
  gProp: PropGrid;
  gPropName: Label;
  gDesTxt: Label;
  gPriceGroup: Group;
  gMoneyIcon: Image;
  gPriceTxt: Label;
  gTxtTimes: Label;
  gBtnUse: SimpleButton;
  private tid: number;
  private offer: PricedGood | null;
  private useAction: (() => void) | null;
  private queue: Queue | null;

  constructor(private readonly queueId: number) {
    super('skins.queueSpeedUpItemView');
  }

  protected override configUI(): void {
    this.tid = 0;
    this.offer = null;
    this.useAction = null;
    this.queue = null;
    this.gBtnUse.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onBtnUseHandler, this);
  }

  /**
   * An item that isn't sold has only its id. With a `useAction`, the next tap calls that instead of speeding up the
   * queue.
   */
  updateView(
    offer: PricedGood | Pick<PricedGood, 'propId'>,
    useAction: (() => void) | null = null,
    queue: Queue | null = null,
  ): void {
    this.tid = offer.propId;
    // Only an entry with a propPrice counts as an offer. Otherwise this is null, which hides the
    // price and tells the button and obtainItem that there is no offer.
    this.offer = 'propPrice' in offer ? offer : null;
    this.useAction = useAction;
    this.queue = queue;
    const item = PropManager.getInstance().getPropConfigData(offer.propId);
    this.gPropName.htmlText = item?.colorName ?? '';
    this.gDesTxt.htmlText = item?.des ?? '';
    this.gProp.setData(offer.propId);
    this.refresh();
  }

  refresh(): void {
    if (!this.tid) return;
    const { offer, owned } = this;
    // The price shows only for an item that is sold and of which none is owned. Without an offer
    // the price fields keep their old values, but their group is hidden.
    this.gPriceGroup.visible = offer !== null && owned === 0;
    if (offer) {
      this.gMoneyIcon.source = MoneyUtil.getMoneyIconUrlByType(offer.payType);
      this.gPriceTxt.text = `${offer.propPrice}`;
    }
    dressItemButton(this.gBtnUse, owned, offer);
    this.gProp.setCount(owned);
    this.showUses();
  }

  updateBagCount(): void {
    this.refresh();
  }

  override dispose(): void {
    super.dispose();
    this.gProp.dispose();
    this.gMoneyIcon.dispose();
    this.gBtnUse.dispose();
    // With tid back at 0, a refresh that comes after disposal returns at once.
    this.tid = 0;
    this.offer = null;
    this.useAction = null;
    this.queue = null;
  }

  private get owned(): number {
    return BagManager.getInstance().getPropCountByTid(this.tid);
  }

  /** How often the item can be used on this queue, and has been used; null if there is no limit. */
  private get uses(): { readonly made: number; readonly limit: number } | null {
    const { queue, tid } = this;
    // A missing queue has no battleType, so it also ends here and the item can be used without
    // limit.
    if (queue?.battleType !== LIMITED) return null;
    const [seconds] = PropManager.getInstance().getPropConfigData(tid)?.effectParam ?? [];
    // If effectParam starts with 50, the count is read from the key 1_50. An item that hasn't been
    // used on this march has no entry and counts as 0.
    return {
      made: queue.useSpeedPropList[`1_${seconds}`]?.times ?? 0,
      limit: param(LIMITS[tid]),
    };
  }

  private showUses(): void {
    const { uses, gTxtTimes } = this;
    gTxtTimes.visible = uses !== null;
    if (!uses) return;
    // With a limit of 3 and 2 uses made, a green 1 is shown beside the 3. After the third use the
    // 0 turns red.
    const left = uses.limit - uses.made;
    const color = left > 0 ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    gTxtTimes.htmlText = LanguageUtil.getLanguage(TEXT_USES_LEFT, HtmlUtil.color(left, color), uses.limit);
  }

  private onBtnUseHandler(): void {
    const { tid, uses, useAction, owned } = this;
    if (!tid) return;
    // Items underway are set against both the stock and the limit. With 3 uses allowed, 2 made and
    // 1 underway, 2 + 1 >= 3, so the player is told to wait instead of sending a fourth.
    const underway = itemsUnderway(tid);
    // The limit is checked before the stock, so that the player isn't led to buy an item that this
    // march no longer accepts.
    if (uses && uses.made >= uses.limit) Message.say(TEXT_NO_USES_LEFT);
    else if (!owned) obtainItem(tid, this.offer);
    else if (owned <= underway || (uses && uses.made + underway >= uses.limit)) tellToWait();
    else if (useAction) {
      // Cleared before the call, so that a new action set through updateView during the call isn't
      // wiped out afterwards.
      this.useAction = null;
      useAction();
    } else new QueueJob(this.queueId).request(AddSpeedType.ITEM, tid, 1);
  }
}
