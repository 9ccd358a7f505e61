/*
 * Offers daily packs in the welfare hall: a free one, three for gold coins and one for money. The
 * free and the gold packs are kept in `goods`, and the one for money in `paid`, which `sellPacks`
 * handles. `tell` joins both lists for the client, so the packs look alike there except for the
 * type of price. Each claim or purchase answered here sends the lists again.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import {
  C_DAILY_WELFAREPACK_BUY,
  C_DAILY_WELFAREPACK_GET,
  M_DAILY_WELFAREPACK_CFG,
  M_DAILY_WELFAREPACK_INFO,
} from '#pay/dailyWelfare/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { giveItems } from '../bag/items';
import { Goods } from '../events/goods';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { packOf, sellPacks } from '../recharge/packs';
import { need } from '../refusal';

const FOR_MONEY = 1;
const FREE = { ...packOf(1, '每日福利', 0, 1, { 100002: 20, 100218: 2, 113008: 2 }), daily: true };
/**
 * The price is shown to the client and `cost` is what gets charged. Both come from the same
 * number, so the 60 of the first pack is also its cost in gold coins.
 */
const FOR_GOLD = [
  packOf(2, '军需礼包', 60, 3, { 113002: 5, 113005: 5, 113012: 5 }),
  packOf(3, '练兵礼包', 180, 2, { 111025: 5, 110032: 10, 110011: 2 }),
  packOf(4, '求贤礼包', 420, 1, { 110401: 5, 110402: 2, 110001: 10 }),
].map((pack) => ({ ...pack, daily: true, cost: [{ tid: MoneyId.GOLD_COIN, count: pack.price }] }));
/** The client's order doesn't name a pack and takes the cheapest, so there can be only one. */
const PAID = { ...packOf(5, '至尊礼包', 6, 1, { 100002: 120, 110053: 2, 110033: 3 }), daily: true };

export default function dailyWelfare(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.DAILY_WELFARE_PACK,
    hall: HallType.WELFARE,
    sort: 12,
    tell(): void {
      // Both lists are set up below, so the event must not call this before they exist.
      const packs = [...goods.list(), ...paid.list()];
      game.send(M_DAILY_WELFAREPACK_CFG, {
        dailyWelfareCfgArr: packs.map(({ id, price, limit, awards }) => ({
          id,
          priceType: id === PAID.id ? FOR_MONEY : MoneyType.GOLD_COIN_CONFIG,
          price,
          limitBuyCount: limit,
          rewardArr: awards.map(({ tid, count }) => ({ tId: tid, count })),
        })),
      });
      game.send(M_DAILY_WELFAREPACK_INFO, {
        dailyWelfareInfoArr: packs.map(({ id, bought }) => ({ id, hasBuyCount: bought })),
      });
    },
  });
  const goods = new Goods(game, event, [FREE, ...FOR_GOLD]);
  const paid = sellPacks(game, event, { type: rechargeType.PROP, rows: [PAID] });
  event.on(C_DAILY_WELFAREPACK_GET, ({ receiveId }) => {
    // This command gives out the free pack alone. Without the check, the packs for gold could be
    // ordered through it as well.
    need(receiveId.value === FREE.id);
    goods.buy(FREE.id, 1, giveItems);
    event.tell();
  });
  // The client shows a message of its own after a purchase. Showing the items as well would cover it.
  event.on(C_DAILY_WELFAREPACK_BUY, ({ buyId }) => {
    // The free pack has its own command. The pack for money isn't in `goods`, so it can't be
    // bought for gold here.
    need(buyId.value !== FREE.id);
    goods.buy(buyId.value);
    event.tell();
  });
}
