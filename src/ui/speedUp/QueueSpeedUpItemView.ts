/*
 * Shows one speed-up item with its count and a button that uses it, or offers to buy it if the
 * player has none. `updateView` stores the offer, an optional action and an optional queue, and
 * `refresh` redraws from them and the current bag. The same two getters, `owned` and `uses`, feed
 * the display and the tap handler, so both follow the same rules. The view changes no counts
 * itself: a tap sends an event or runs the action, and `refresh` has to be called afterwards.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { SysParamManager } from '#core/config/SysParamManager';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import type { PropGrid } from '../item/PropGrid';
import { Message } from '../message/Message';
import { HtmlUtil } from '../text/HtmlUtil';
import type { Label } from '../text/Label';

const TEXT_USE = 30009;
const TEXT_BUY = 52000;
const TEXT_USES_LEFT = 32904;
const TEXT_NO_USES_LEFT = 32926;
const BUY_SKIN = 'skin_button_json.skin_button_4_png';
const USE_SKIN = 'skin_button_json.skin_button_5_png';
/** The kind of queue that limits how often an item is used on it. */
const LIMITED = 1;
/** The system parameters with the limits, by item. */
const LIMITS: Readonly<Record<number, number>> = { 111005: 194, 111006: 195 };
/** The kind of speed-up that items are. */
const BY_ITEM = 1;

/** What a shop asks for an item. */
interface Offer {
  readonly propId: number;
  /** One of `MoneyType`. */
  readonly payType: number;
  readonly propPrice: number;
}

interface Queue {
  readonly battleType: number;
  /**
   * The uses so far. An item whose `effectParam` starts with 300 is found under the key 1_300.
   */
  readonly useSpeedPropList: Readonly<Record<string, { readonly times: number }>>;
}

/** An item that speeds up a queue: the player uses one, or buys it if he has none. */
export class QueueSpeedUpItemView extends BaseContainer {
  gProp: PropGrid;
  gPropName: Label;
  gDesTxt: Label;
  gPriceGroup: Group;
  gMoneyIcon: Image;
  gPriceTxt: Label;
  gTxtTimes: Label;
  gBtnUse: SimpleButton;
  /**
   * Null before the first `updateView` and after `dispose`. Drawing and tapping then do nothing.
   */
  private offer: Offer | null;
  private useAction: (() => void) | null;
  private queue: Queue | null;

  /**
   * The id only goes into the speed-up request. The limits come from the queue given to
   * `updateView`.
   */
  constructor(private readonly queueId: number) {
    super('skins.queueSpeedUpItemView');
  }

  protected override configUI(): void {
    this.offer = null;
    this.useAction = null;
    this.queue = null;
    this.gBtnUse.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onBtnUseHandler, this);
  }

  /** The action takes the place of speeding the queue up, once. */
  updateView(offer: Offer, useAction: (() => void) | null = null, queue: Queue | null = null): void {
    this.offer = offer;
    this.useAction = useAction;
    this.queue = queue;
    const item = PropManager.getInstance().getPropConfigData(offer.propId);
    this.gPropName.htmlText = item?.colorName ?? '';
    this.gDesTxt.htmlText = item?.des ?? '';
    this.gProp.setData(offer.propId);
    this.refresh();
  }

  /**
   * Call this whenever the bag may have changed, since the count decides on the price, the skin
   * and the label of the button.
   */
  refresh(): void {
    const { offer, gBtnUse, gPriceGroup } = this;
    if (!offer) return;
    const { owned } = this;
    gPriceGroup.visible = owned === 0;
    this.gMoneyIcon.source = MoneyUtil.getMoneyIconUrlByType(offer.payType);
    this.gPriceTxt.text = `${offer.propPrice}`;
    gBtnUse.source = owned ? USE_SKIN : BUY_SKIN;
    gBtnUse.label = LanguageUtil.getLanguage(owned ? TEXT_USE : TEXT_BUY);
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
    // A late `refresh` finds no offer and returns before it touches the disposed children.
    this.offer = null;
    this.useAction = null;
    this.queue = null;
  }

  private get owned(): number {
    return BagManager.getInstance().getPropCountByTid(this.offer?.propId ?? 0);
  }

  /** How often the item may be used on the queue, and has been; null where nobody counts. */
  private get uses(): { readonly made: number; readonly limit: number } | null {
    const { queue, offer } = this;
    // Null means no limit at all, which differs from a limit of 0: the text is hidden and the tap
    // handler skips its check.
    if (queue?.battleType !== LIMITED || !offer) return null;
    // Only the first value of `effectParam` matters here, as part of the key under which the uses
    // are recorded.
    const [seconds] = PropManager.getInstance().getPropConfigData(offer.propId)?.effectParam ?? [];
    return {
      made: queue.useSpeedPropList[`1_${seconds}`]?.times ?? 0,
      limit: SysParamManager.getInstance().getSysParameter(LIMITS[offer.propId]) ?? 0,
    };
  }

  private showUses(): void {
    const { uses, gTxtTimes } = this;
    gTxtTimes.visible = uses !== null;
    if (!uses) return;
    // With a limit of 5 and 3 uses made, a green 2 is shown. After 5 uses it is a red 0, and a tap
    // then brings only the message.
    const left = uses.limit - uses.made;
    const color = left > 0 ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    gTxtTimes.htmlText = LanguageUtil.getLanguage(TEXT_USES_LEFT, HtmlUtil.color(left, color), uses.limit);
  }

  /**
   * The order of the checks matters. A player who has reached the limit is told so before the shop
   * could open for an item that he couldn't use, and the action runs only if he owns the item.
   */
  private onBtnUseHandler(): void {
    const { offer, uses, useAction } = this;
    if (!offer) return;
    if (uses && uses.made >= uses.limit) Message.show(LanguageUtil.getLanguage(TEXT_NO_USES_LEFT));
    else if (!this.owned) this.appDispatcher(EventName.OPEN_PROPSHOPBUY_VIEW, offer);
    else if (useAction) {
      // Cleared before the call, so that an action which sets a new one through `updateView`
      // doesn't lose it. Without a new one, the next tap speeds up the queue.
      this.useAction = null;
      useAction();
    } else {
      const request = { queueId: this.queueId, propId: offer.propId, propCount: 1, addSpeedType: BY_ITEM };
      this.appDispatcher(EventName.QUEUE_SPEED_UP, request);
    }
  }
}
