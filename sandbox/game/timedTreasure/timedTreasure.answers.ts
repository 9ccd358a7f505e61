/*
 * Sells packs of items for gold coins, each with a limit on purchases. Goods does the buying and
 * counting, tied to the run of the event. The code here defines the packs, lists them for the
 * client and passes on its orders.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import {
  C_LIMITED_TIME_TREASURE_BUY,
  M_LIMITED_TIME_TREASURE_BUY,
  M_LIMITED_TIME_TREASURE_CFG,
} from '#activity/timedTreasure/messages';
import { MoneyId } from '#core/money/MoneyId';
import { Goods } from '../events/goods';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';

/**
 * The rate doesn't enter into the cost: pack 1 has the rate 2 and costs its full price of 60. It
 * is just sent along with the pack.
 */
const pack = (id: number, price: number, rate: number, limit: number, items: Record<number, number>) => ({
  id,
  rate,
  limit,
  cost: [{ tid: MoneyId.GOLD_COIN, count: price }],
  awards: Object.entries(items).map(([tid, count]) => ({ tid: Number(tid), count })),
});

const PACKS = [
  pack(1, 60, 2, 1, { 110001: 5, 110033: 2, 110052: 2 }),
  pack(2, 180, 4, 3, { 110053: 2, 110041: 5, 111103: 3 }),
  pack(3, 380, 5, 3, { 110034: 3, 110042: 3, 110012: 2, 111103: 3 }),
  pack(4, 880, 6, 2, { 110054: 2, 110043: 2, 140000: 2 }),
  pack(5, 1980, 8, 2, { 142010: 1, 110054: 3, 110026: 3, 110001: 20 }),
  pack(6, 100, 10, 10, { 113002: 2, 113005: 2, 113012: 2 }),
];

export default function timedTreasure(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.LIMIT_TREASURE,
    days: [1, 7],
    every: 14,
    // The price is read back from the first entry of the cost, so a pack must have exactly one
    // kind of cost to be shown correctly.
    tell: (): void =>
      game.send(M_LIMITED_TIME_TREASURE_CFG, {
        cfgList: packs.list().map(({ id, rate, limit, bought, cost: [{ count: price }], awards }) => {
          return { id, itemList: awards, price, rate, buyLimit: limit, buyTimes: bought };
        }),
      }),
  });
  const packs = new Goods(game, event, PACKS);

  // The list is sent after the purchase, so it already has the new count when the confirmation
  // follows.
  event.on(C_LIMITED_TIME_TREASURE_BUY, ({ id }) => {
    packs.buy(id.value);
    event.tell();
    game.send(M_LIMITED_TIME_TREASURE_BUY, { id });
  });
}
