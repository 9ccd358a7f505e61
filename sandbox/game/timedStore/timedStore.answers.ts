/*
 * Sells packs for real money while the event runs. The packs are registered with sellPacks, which
 * is bound to the event and reports each sale. The whole list goes out with the event's own
 * message, and a sale sends just the pack concerned.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { rechargeType } from '#pay/recharge/rechargeType';
import { M_LIMITED_TIME_STORE_BUY, M_LIMITED_TIME_STORE_INFO } from '#pay/timedStore/messages';
import { operateEvent } from '../events/schedule';
import type { Game } from '../Game';
import { packOf, rmbGoods, sellPacks } from '../recharge/packs';

const PACKS = [
  packOf(1, '军需速运包', 6, 1, { 100218: 10, 111101: 4, 111024: 4, 113003: 2 }),
  packOf(2, '营造加急包', 30, 3, { 111103: 10, 111009: 6, 113006: 5, 113013: 5 }),
  packOf(3, '求贤若渴包', 68, 2, { 110511: 5, 110401: 8, 110402: 5, 110054: 2 }),
  packOf(4, '百炼精锻包', 128, 2, { 120004: 20, 120063: 10, 120103: 4, 110062: 10 }),
  packOf(5, '粮草常备包', 12, 0, { 113003: 3, 113006: 3, 113009: 3, 113013: 3 }),
  packOf(6, '深海寻宝包', 30, 5, { 110520: 12, 110521: 3 }),
  packOf(7, '名将牌局包', 30, 5, { 110580: 8, 110581: 20 }),
  packOf(8, '富甲天下包', 30, 5, { 110560: 12 }),
];

export default function timedStore(game: Game): void {
  const event = operateEvent(game, {
    type: OPERATE_ACTIVITY_TYPE.LIMIT_TIME_STORE,
    days: [1, 7],
    every: 14,
    // Reads packs, which is made below from this event, so it must not run before both exist.
    tell: (): void => game.send(M_LIMITED_TIME_STORE_INFO, { goodsInfoList: rmbGoods(packs) }),
  });
  const packs = sellPacks(game, event, {
    type: rechargeType.LIMITED_TIME_STORE,
    rows: PACKS,
    // Carries the new count of purchases, so the client can update one pack without a new list.
    onSold: ({ id }, buyTimes) => game.send(M_LIMITED_TIME_STORE_BUY, { index: id, buyTimes }),
  });
}
