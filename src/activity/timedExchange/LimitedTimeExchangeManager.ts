/*
 * Keeps the goods of a limited-time shop and how often the player has bought each. The server's
 * full message replaces the list, and the answer to a purchase changes one good in it; both then
 * sort the list and announce it.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import type {
  LimitedTimeExchangeSocketVo,
  M_LIMITED_TIME_EXCHANGE,
  M_LIMITED_TIME_EXCHANGE_BUY_RUTERN,
} from './messages';

/** A good in the exchange's shop. */
export class LimitedTimeExchangeVo {
  readonly index: number = 0;
  readonly tid: number = 0;
  readonly count: number = 0;
  readonly price: number;
  readonly buyLimit: number = 0;
  readonly isRecommand: boolean;
  /**
   * The only field that changes after construction; `left` and `isBuyAll` follow from it.
   */
  buyTimes = 0;

  constructor(record: LimitedTimeExchangeSocketVo) {
    fillFrom(this, record);
    // Set by hand because the message spells this field differently, and the flag below comes as a
    // wrapped number.
    this.price = record.pirce;
    this.isRecommand = record.isRecommand.value === 1;
  }

  get left(): number {
    // With a limit of 5 and 3 bought, 2 are left; with 7 bought it is 0, not -2.
    return Math.max(0, this.buyLimit - this.buyTimes);
  }

  get isBuyAll(): boolean {
    return !this.left;
  }
}

export class LimitedTimeExchangeManager extends Manager {
  /** The `MoneyType` with which the goods are paid. */
  assertType = 0;
  /** Until this time battles give the currency, in the server's seconds. */
  dropEndTime = 0;
  /** Sorted as the shop shows them. */
  gStoreList: LimitedTimeExchangeVo[] = [];

  initLimitedTimeExchangeInfo(message: M_LIMITED_TIME_EXCHANGE): void {
    this.assertType = message.assetsType.value;
    this.dropEndTime = message.dropEndTime;
    this.gStoreList = message.LimitedTimeExchangeList.map((record) => new LimitedTimeExchangeVo(record));
    this.sortItemList();
  }

  LimitedTimeExchangeBuyReturn({ index, times }: M_LIMITED_TIME_EXCHANGE_BUY_RUTERN): void {
    const good = this.gStoreList.find((good) => good.index === index.value);
    // The server sends the total bought so far, so it is set, not added.
    if (good) good.buyTimes = times.value;
    this.sortItemList();
    // Goes out after the sort, so listeners already find the new count and order.
    GameDispatcher.send(EventName.GET_LIMITED_TIME_SHOP_SUCCESS, { index: index.value, times: times.value });
  }

  private sortItemList(): void {
    // False counts as 0 and true as 1: goods still on sale come first, then recommended ones, then
    // the lower index. If 1 is recommended but bought up, 2 plain and 3 recommended, the order is
    // 3, 2, 1.
    this.gStoreList.sort(
      (a, b) =>
        Number(a.isBuyAll) - Number(b.isBuyAll) || Number(b.isRecommand) - Number(a.isRecommand) || a.index - b.index,
    );
    GameDispatcher.send(EventName.LIMITED_TIME_SHOP_UPDATE);
  }
}
