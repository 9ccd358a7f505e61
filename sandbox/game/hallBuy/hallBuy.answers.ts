/*
 * Sells discounted goods for gold, with a daily limit for each and a VIP level for some. A
 * purchase is checked here for the good and the VIP level, then passed to Goods, and the whole
 * list is sent again so that the client sees the new counts.
 */
import { CampaignType } from '#core/const/CampaignType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { C_ACTIVITY_DAILY_BUY, M_ACTIVITY_DAILY_BUY } from '#pay/hallBuy/messages';
import { Goods } from '../events/goods';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { OPENING } from '../openServer/opening';
import { need, Refused } from '../refusal';

/** The full price in gold, and what is left of it in thousandths. */
const good = (
  id: number,
  [tid, count]: [tid: number, count: number],
  [full, discount]: [full: number, discount: number],
  limit: number,
  vipLevel = 0,
) => ({
  id,
  limit,
  vipLevel,
  full,
  discount,
  daily: true,
  awards: [{ tid, count }],
  cost: [{ tid: MoneyId.GOLD_COIN, count: (full * discount) / 1000 }],
});

/**
 * The price is worked out once from these numbers: good 2 costs 200 * 600 / 1000 = 120 gold. Keep
 * full times discount a multiple of 1000, or the price becomes a fraction.
 */
const GOODS = [
  good(1, [100213, 5], [100, 500], 3),
  good(2, [110032, 20], [200, 600], 3),
  good(3, [110052, 3], [150, 800], 2),
  good(4, [110401, 3], [300, 750], 2),
  good(5, [110053, 3], [400, 500], 2, 2),
  good(6, [110001, 20], [600, 500], 2, 3),
  good(7, [110054, 1], [500, 400], 1, 5),
  good(8, [110118, 2], [1000, 300], 1, 7),
];

export default function hallBuy(game: Game): void {
  const event = hallEvent(game, {
    ...OPENING,
    id: CampaignType.LIMIT,
    sort: 9,
    // The field buytimes carries the purchases that are left, not those already made.
    tell: (): void =>
      game.send(M_ACTIVITY_DAILY_BUY, {
        cfg: GOODS.map(({ id, full, discount, vipLevel, awards: [{ tid, count }], cost: [price] }) => ({
          goodIndex: id,
          goodId: tid,
          goodNum: count,
          payType: MoneyType.GOLD_COIN_CONFIG,
          orignPrice: full,
          discountPrice: price.count,
          discount,
          vipLevel,
          buytimes: goods.left(id),
        })),
      }),
  });
  const goods = new Goods(game, event, GOODS);
  event.on(C_ACTIVITY_DAILY_BUY, ({ goodIndex }) => {
    const { id, vipLevel } = need(GOODS.find(({ id }) => id === goodIndex.value));
    // The VIP level is checked before buy, which is given only the id.
    need(game.player.vipLevel.value >= vipLevel, Refused.NOT_MET);
    goods.buy(id);
    event.tell();
  });
}
