/*
 * Offers six packs in the celebration hall for as long as the event runs. One table feeds both the
 * offer that the client is shown and `sellPacks`, whose list in turn supplies the counts already
 * bought, so ids and limits can't drift apart.
 */
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import * as wire from '#pay/celebration/messages';
import { rechargeType } from '#pay/recharge/rechargeType';
import { hallEvent } from '../events/schedule';
import { CELEBRATION_DAYS } from '../findDragon/celebration';
import type { Game } from '../Game';
import { packOf, sellPacks } from '../recharge/packs';

const ID = CampaignType.CELEBRATION_SHOP;
/**
 * The id links a pack to its count: it goes out as the same string in the offer and in the
 * player's purchases.
 */
const PACKS = [
  packOf(1, '同庆薄礼', 6, 1, { 100002: 60, 110401: 1, 111103: 2, 100004: 50_000 }),
  packOf(2, '凯旋军资', 30, 3, { 100002: 300, 110001: 10, 111103: 5, 113003: 3 }),
  packOf(3, '犒军厚礼', 68, 3, { 100002: 680, 110401: 5, 110054: 2, 111025: 5 }),
  packOf(4, '封侯贺礼', 128, 2, { 100002: 1280, 110401: 10, 110055: 2, 110402: 3 }),
  packOf(5, '国士重礼', 328, 2, { 100002: 3280, 110401: 25, 110057: 3, 110402: 10 }),
  packOf(6, '开疆盛典礼', 648, 1, { 100002: 6480, 110401: 50, 110057: 8, 110402: 20 }),
];

export default function celebration(game: Game): void {
  const event = hallEvent(game, {
    id: ID,
    hall: HallType.KINGDOM_CELEBRATION,
    sort: 4,
    ...CELEBRATION_DAYS,
    // Reads `event` and `packs`, which are assigned only after this object is built; a call before
    // `sellPacks` has returned would throw.
    tell(): void {
      game.send(wire.M_CEREMONY_SHOP_INFO, { id: ID, beginTime: event.run?.start, endTime: event.run?.end });
      game.send(wire.M_CEREMONY_SHOP_CFG, {
        stageList: PACKS.map(({ id, limit, awards }) => ({ itemId: `${id}`, maxCount: limit, awardList: awards })),
      });
      game.send(wire.M_CEREMONY_SHOP_MY_INFO, {
        hadBuyList: packs.list().map(({ id, bought }) => ({ itemId: `${id}`, hadCount: bought })),
      });
    },
  });
  const packs = sellPacks(game, event, { type: rechargeType.CELEBRATION_SHOP, rows: PACKS });
}
