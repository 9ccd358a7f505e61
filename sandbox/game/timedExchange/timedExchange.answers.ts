/*
 * Runs a shop in which scrolls won in the campaign are exchanged for items. A city win drops
 * scrolls until a day before the end of the run, and Goods handles the purchases for the rest of
 * the time too. The event and the goods refer to each other: the goods are made with the event,
 * and the event's message lists the goods.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  C_LIMITED_TIME_EXCHANGE_BUY,
  M_LIMITED_TIME_EXCHANGE,
  M_LIMITED_TIME_EXCHANGE_BUY_RUTERN,
} from '#activity/timedExchange/messages';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { addItems } from '../bag/items';
import { onCityWin } from '../campaign/Campaign';
import { Goods } from '../events/goods';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { DAY } from '../time';

const COIN = MoneyId.SCROLLS;
const DROP = { tid: COIN, count: 20 };

/**
 * The price is kept twice, as a plain number for the list and as the cost for the purchase. Good 3
 * costs 240 scrolls, which is the drop of 12 city wins.
 */
const good = (id: number, tid: number, count: number, price: number, limit: number) => {
  return { id, price, limit, awards: [{ tid, count }], cost: [{ tid: COIN, count: price }] };
};

const GOODS = [
  good(1, 144002, 1, 1200, 1),
  good(2, 110054, 1, 300, 3),
  good(3, 110043, 1, 240, 3),
  good(4, 110034, 1, 120, 10),
  good(5, 110053, 1, 100, 5),
  good(6, 110001, 5, 60, 20),
  good(7, 110033, 1, 30, 20),
  good(8, 111103, 1, 30, 20),
  good(9, 110052, 1, 20, 20),
  good(10, 100218, 1, 10, 30),
];
const RECOMMENDED = [1, 2];

export default function timedExchange(game: Game): void {
  /** Items drop until a day before the event's end. The last day is only for buying. */
  const dropEnd = () => (event.run?.end ?? 0) - DAY;
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.LIMIT_TIME_EXCHANGE,
    days: [1, 7],
    every: 14,
    tell: (): void =>
      game.send(M_LIMITED_TIME_EXCHANGE, {
        dropEndTime: dropEnd(),
        assetsType: MoneyType.SCROLLS,
        LimitedTimeExchangeList: goods.list().map(({ id, price, limit, bought, awards: [item] }) => ({
          index: id,
          ...item,
          pirce: price,
          buyLimit: limit,
          isRecommand: Number(RECOMMENDED.includes(id)),
          buyTimes: bought,
        })),
      }),
  });
  const goods = new Goods(game, event, GOODS);

  // With no run the end counts as 0, so dropEnd is negative and nothing drops. The scrolls are
  // given by addItems; the push puts them on the win's own list of awards.
  onCityWin(game, ({ awards }) => {
    if (game.now() >= dropEnd()) return;
    addItems(game, [DROP]);
    awards.push(DROP);
  });
  // The reply carries the count read after the purchase, not the number that was asked for.
  event.on(C_LIMITED_TIME_EXCHANGE_BUY, ({ index, times }) => {
    goods.buy(index.value, times.value);
    game.send(M_LIMITED_TIME_EXCHANGE_BUY_RUTERN, { index, times: goods.bought(index.value) });
  });
}
