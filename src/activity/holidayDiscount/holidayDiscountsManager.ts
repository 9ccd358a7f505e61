import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { type DiscountsInfoVo, reduced } from './discounts';
import {
  type DiscountsItemCfg,
  LimitType,
  type M_AA_BUY_DISCOUNTS_BUY,
  type M_AA_BUY_DISCOUNTS_CFG,
  type M_AA_BUY_DISCOUNTS_INFO,
} from './messages';

const MOST_AT_ONCE = 999;

export class DiscountsItemVo {
  readonly id: number;
  readonly tid: number;
  readonly count: number;
  readonly price: number;
  readonly limitType: number;
  readonly limitNum: number;
  readonly superValue: number;
  /** How much of the offer the player has bought, and how much all players have. */
  hadBuy = 0;
  allBuy = 0;
  /** How many are in the basket, and their price without the discount. */
  buyCount = 0;
  totalPrice = 0;

  constructor({ id, tid, count, price, limitType, limitNum, superValue }: DiscountsItemCfg) {
    this.id = id;
    this.tid = tid;
    this.count = count;
    this.price = price;
    this.limitType = limitType.value;
    this.limitNum = limitNum;
    this.superValue = superValue.value;
  }

  /** How many the player can still buy. */
  get left(): number {
    if (!this.limitNum || this.limitType === LimitType.NONE) return MOST_AT_ONCE;
    return Math.max(0, this.limitNum - (this.limitType === LimitType.OWN ? this.hadBuy : this.allBuy));
  }

  /** No more than the player can still buy. */
  put(count: number): void {
    this.buyCount = Math.min(count, this.left);
    this.totalPrice = this.buyCount * this.price;
  }
}

/** A shop in which the player buys several offers at once, with a discount that grows with the total. */
export class holidayDiscountsManager extends Manager {
  private offers: readonly DiscountsItemVo[] = [];
  private discounts: readonly DiscountsInfoVo[] = [];

  getDiscountsInfoVoList(): readonly DiscountsItemVo[] {
    return this.offers;
  }

  getDiscountInfo(): readonly DiscountsInfoVo[] {
    return this.discounts;
  }

  get basket(): DiscountsItemVo[] {
    return this.offers.filter(({ buyCount }) => buyCount > 0);
  }

  get fullPrice(): number {
    return this.basket.reduce((sum, { totalPrice }) => sum + totalPrice, 0);
  }

  get price(): number {
    return reduced(this.fullPrice, this.discounts);
  }

  emptyBasket(): void {
    for (const offer of this.offers) offer.put(0);
  }

  /** The purchases follow in a message of their own, which redraws the page. What lies in the basket stays there. */
  onDiscountsConfigHandler({ itemList, discountsList }: M_AA_BUY_DISCOUNTS_CFG): void {
    const { basket } = this;
    this.offers = itemList.map((offer) => new DiscountsItemVo(offer));
    for (const offer of this.offers) offer.put(basket.find(({ id }) => id === offer.id)?.buyCount ?? 0);
    this.discounts = discountsList.map(({ total, percent }) => ({ total, percent: percent.value }));
  }

  onDiscountsInfoHandler({ allList, hadBuy }: M_AA_BUY_DISCOUNTS_INFO): void {
    for (const offer of this.offers) {
      offer.allBuy = allList.find(({ type }) => type === offer.id)?.value.value ?? offer.allBuy;
      offer.hadBuy = hadBuy.find(({ type }) => type === offer.id)?.value.value ?? 0;
      offer.put(offer.buyCount);
    }
    GameDispatcher.send(EventName.UPDATE_HOLIDAY_DISCOUNTS_PANEL);
  }

  onDiscountsBuyHandler({ itemList }: M_AA_BUY_DISCOUNTS_BUY): void {
    for (const {
      type,
      value: { value: count },
    } of itemList) {
      const offer = this.offers.find(({ id }) => id === type);
      if (!offer) continue;
      if (offer.limitType === LimitType.OWN) offer.hadBuy += count;
      if (offer.limitType === LimitType.SHARED) offer.allBuy += count;
      // Only what was bought leaves the basket. What the player has added since the order stays there.
      offer.put(Math.max(0, offer.buyCount - count));
    }
    GameDispatcher.send(EventName.UPDATE_HOLIDAY_DISCOUNTS_PANEL);
  }
}
