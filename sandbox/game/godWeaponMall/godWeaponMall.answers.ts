/*
 * Sells a fixed set of paid packs during a recurring event. The event decides when the mall is
 * open and sends the list, while the pack seller keeps the purchase counts that this list shows.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { M_GOD_WEAPON_MALL_BUY, M_GOD_WEAPON_MALL_INFO } from '#pay/godWeaponMall/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { packOf, sellPacks } from '../recharge/packs';

const PACKS = [
  packOf(1, '神兵试锋礼包', 6, 1, { 110565: 5, 110017: 10, 110018: 2 }),
  packOf(2, '神兵淬火礼包', 30, 3, { 110565: 20, 110017: 40, 110018: 10, 110019: 2 }),
  packOf(3, '腾龙宝刀礼包', 98, 2, { 110017: 100, 110019: 8, 110121: 10 }),
  packOf(4, '倚天神剑礼包', 198, 2, { 110017: 200, 110020: 10, 110122: 20, 110136: 2 }),
  packOf(5, '神兵至宝礼包', 648, 0, { 110565: 200, 110019: 50, 110020: 40, 110136: 20 }),
];

export default function godWeaponMall(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MALL,
    days: [1, 5],
    every: 28,
    // This reads packs, which is assigned only after operateEvent returns, so tell must not run
    // during that call.
    tell: (): void =>
      game.send(M_GOD_WEAPON_MALL_INFO, {
        goodsInfoList: packs.list().map(({ id, price, limit, bought, awards }) => ({
          index: id,
          itemId: `${id}`,
          price,
          buyLimit: limit,
          buyTimes: bought,
          rewardList: awards,
        })),
      }),
  });
  const packs = sellPacks(game, event, {
    type: rechargeType.GOD_WEAPON_MALL,
    rows: PACKS,
    // Only the new count of the sold pack is sent, not the whole list.
    onSold: ({ id }, buyTimes) => game.send(M_GOD_WEAPON_MALL_BUY, { index: id, buyTimes }),
  });
}
