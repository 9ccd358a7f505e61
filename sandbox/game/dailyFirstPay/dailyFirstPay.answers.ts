/*
 * Gives awards for the money paid during a day, in tiers that `Tiers` counts from the `pay` deeds.
 * The client gets the tiers and their states on entering and on each new day, and the states again
 * after a claim.
 */
import { rowsOf } from '#content/tables';
import type { DailyFirstPayConfigVo } from '#pay/dailyFirstPay/DailyFirstPayManager';
import {
  C_ACTIVITY_DAILY_FIRST_PAY_GET,
  FIRST_PAY_CLAIMED,
  M_ACTIVITY_DAILY_FIRST_PAY_CFG,
  M_ACTIVITY_DAILY_FIRST_PAY_GET,
  M_ACTIVITY_DAILY_FIRST_PAY_INFO,
} from '#pay/dailyFirstPay/messages';
import { itemsOf } from '../bag/items';
import { Event } from '../events/Event';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { GOLD_FOR_MONEY } from '../recharge/payments';

const AWARDS: Readonly<Record<string, Record<number, number>>> = {
  1: { 100002: 60, 110053: 1, 110001: 5, 100218: 5 },
  2: { 100002: 200, 110054: 1, 110401: 1, 110033: 5 },
};
/**
 * The table has the thresholds in money, which are turned into gold here to be compared with the
 * `pay` deeds. The ids have to match those of `AWARDS`, where the contents are.
 */
const ROWS = (Object.entries(rowsOf('dailyFirstPay')) as [string, DailyFirstPayConfigVo][]).map(([id, { money }]) => ({
  id: Number(id),
  need: money * GOLD_FOR_MONEY,
  awards: itemsOf(AWARDS[id]),
}));

export default function dailyFirstPay(game: Game): void {
  const tell = () => {
    game.send(M_ACTIVITY_DAILY_FIRST_PAY_CFG, {
      dailyAward: ROWS.map(({ id, need, awards }) => ({ id, num: need, award: awards })),
    });
    tellStates();
  };
  const event = new Event(game, { tell });
  const tiers = new Tiers(game, event, { rows: ROWS, deed: 'pay', daily: true });
  const tellStates = () =>
    game.send(M_ACTIVITY_DAILY_FIRST_PAY_INFO, { dailyState: tiers.list().map(({ id, state }) => ({ id, state })) });

  game.onEnter(tell);
  game.onNewDay(tell);
  game.on(C_ACTIVITY_DAILY_FIRST_PAY_GET, ({ id: { value: id } }) => {
    // Comes first, so that the states sent next already include the claim.
    tiers.claim(id);
    tellStates();
    game.send(M_ACTIVITY_DAILY_FIRST_PAY_GET, { id, state: FIRST_PAY_CLAIMED });
  });
}
