/*
 * Sells a fixed set of packs for game money in an event that comes round every seven days. A table
 * holds prices, limits and contents; the client is told of it together with how many of each pack
 * are left. A purchase goes through the shared goods counter, and then the whole event is told
 * anew so that the remaining counts are right.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { CURRENCIES } from '#core/money/currencies';
import { MoneyId } from '#core/money/MoneyId';
import { C_ACTIVITY_DIRECT_BUY, M_ACTIVITY_DIRECT_BUY_CFG, M_ACTIVITY_DIRECT_BUY_INFO } from '#pay/directBuy/messages';
import { giveItems } from '../bag/items';
import { Goods } from '../events/goods';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';

/**
 * Items are written as id and count. Object keys are strings, so the ids are turned back into
 * numbers, and such keys are listed in ascending order, whatever order they were written in.
 */
const pack = (
  id: number,
  limit: number,
  [lastPrice, price]: [lastPrice: number, price: number],
  items: Record<number, number>,
  money: number = MoneyId.GOLD_COIN,
) => ({
  id,
  limit,
  lastPrice,
  cost: [{ tid: money, count: price }],
  awards: Object.entries(items).map(([tid, count]) => ({ tid: Number(tid), count })),
});

const PACKS = [
  pack(1, 3, [100_000, 50_000], { 113002: 10, 113005: 10, 113012: 10 }, MoneyId.COPPER_COIN),
  pack(2, 3, [400, 160], { 100213: 5, 110011: 3, 100218: 10 }),
  pack(3, 2, [800, 360], { 110032: 20, 110033: 8, 110034: 2, 110044: 2 }),
  pack(4, 2, [1500, 680], { 110061: 20, 110062: 3, 110017: 30, 110018: 5 }),
  pack(5, 1, [3000, 1080], { 110001: 60, 110401: 8, 110402: 4, 110118: 2, 110054: 1 }),
  pack(6, 1, [8000, 2880], { 110057: 1, 110001: 100, 110034: 10, 110118: 5, 110054: 3, 110210: 3 }),
];

export default function directBuy(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.DIRECT_BUY_PACK,
    hall: HallType.CAMPAIGN,
    sort: 23,
    days: [1, 7],
    every: 7,
    tell(): void {
      // The discount is the share still to pay, in thousandths: 160 instead of 400 gives 400, and
      // 360 instead of 800 gives 450.
      game.send(M_ACTIVITY_DIRECT_BUY_CFG, {
        directBuyCfgArr: PACKS.map(({ id, limit, lastPrice, cost: [{ tid, count: nowPrice }], awards }) => ({
          index: id,
          payType: CURRENCIES[tid].type,
          lastPrice,
          nowPrice,
          discount: Math.round((nowPrice / lastPrice) * 1000),
          limitBuyCount: limit,
          propList: awards,
        })),
      });
      game.send(M_ACTIVITY_DIRECT_BUY_INFO, {
        directBuyInfoArr: PACKS.map(({ id }) => ({ index: id, remainBuyCount: goods.left(id) })),
      });
    },
  });
  // `tell` above uses `goods`, so the event must not be told before this line has run.
  const goods = new Goods(game, event, PACKS);
  event.on(C_ACTIVITY_DIRECT_BUY, ({ index }) => {
    goods.buy(index.value, 1, giveItems);
    event.tell();
  });
}
