/*
 * Redeems gift codes within a campaign event, answering with the gifts or with an error code.
 */
import { C_ACTIVITY_GIFT, GiftCodeError, M_ACTIVITY_GIFT } from '#activity/giftCode/messages';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { addItems } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';

const CODES = new Map([
  [
    'VIP666',
    [
      { tid: MoneyId.GOLD_COIN, count: 66 },
      { tid: MoneyId.COPPER_COIN, count: 6666 },
    ],
  ],
  [
    'VIP888',
    [
      { tid: MoneyId.GOLD_COIN, count: 88 },
      { tid: 110401, count: 1 },
    ],
  ],
]);

export default function giftCode(game: Game): void {
  const event = hallEvent(game, { id: CampaignType.ACTIVITY, hall: HallType.CAMPAIGN, sort: 99 });
  // The set of used codes belongs to one run of the event and is fetched through `used()` each
  // time, so a code can be redeemed once per run.
  const used = event.perRun(() => new Set<string>());

  event.on(C_ACTIVITY_GIFT, (command) => {
    // ` vip666 ` becomes `VIP666`, so the keys of `CODES` must be in upper case.
    const code = command.code.trim().toUpperCase();
    const giftlist = CODES.get(code);
    if (!giftlist) return game.send(M_ACTIVITY_GIFT, { errcode: GiftCodeError.UNKNOWN });
    if (used().has(code)) return game.send(M_ACTIVITY_GIFT, { errcode: GiftCodeError.USED });
    used().add(code);
    addItems(game, giftlist);
    game.send(M_ACTIVITY_GIFT, { giftlist });
  });
}
