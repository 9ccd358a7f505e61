// The shop of an event with coins of its own.
import type { EventGoodMsgVo } from '#activity/drawShared/messages';
import { CURRENCIES } from '#core/money/currencies';
import type { Event } from '../events/Event';
import { Goods } from '../events/goods';
import type { Game } from '../Game';
import type { Values } from '../records';

/** `coin` is the currency's item, and `price` how much of it the good costs. */
export const shopGood = (id: number, tid: number, count: number, coin: number, price: number, limit = 0) => {
  return { id, limit, awards: [{ tid, count }], cost: [{ tid: coin, count: price }] };
};

export function eventShop(game: Game, event: Event, rows: readonly ReturnType<typeof shopGood>[]) {
  const goods = new Goods(game, event, rows);
  const count = (id: number) => ({ type: id, value: goods.bought(id) });
  return {
    /** The goods, for the event's configuration. */
    told: rows.map(({ id, limit, awards: [item], cost: [{ tid, count }] }): Values<EventGoodMsgVo> => {
      return { id, ...item, limit, price: count, payType: CURRENCIES[tid].type };
    }),
    /** All purchases, for the event's state. */
    bought: () => rows.map(({ id }) => count(id)),
    /** Sells a good, and returns the fields for the answer. */
    buy(id: number) {
      goods.buy(id);
      return { id, updateList: [count(id)] };
    },
  };
}
