/*
 * Rewards the number of days on which the player has paid, during an event of the welfare hall.
 * The first payment of a day is turned into a `payDay` deed, and the tiers count these deeds to
 * decide which rows can be claimed.
 */
import {
  ACCDAYSSTATE,
  C_ACC_DAY_CHARGE_TAKE_AWARD,
  M_ACC_DAY_CHARGE_INFO,
  M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN,
} from '#activity/rechargeDays/messages';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { countDeeds, onDeed, reportDeed } from '../deeds';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { midnightOf } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    payDay: 'days on which the player has paid';
  }
}

const { GOTO, GET, GOT } = ACCDAYSSTATE;

/**
 * Day, god stones and chest. The row of day 3 gives 400 god stones, one chest, 4 of item 110401
 * and 3 of item 113009.
 */
const ROWS = [
  [1, 200, 110052],
  [2, 300, 110053],
  [3, 400, 110053],
  [5, 600, 110054],
  [7, 900, 110054],
  [10, 1200, 110055],
  [15, 2000, 110057],
].map(([day, godStones, chest]) => ({
  id: day,
  need: day,
  awards: [
    { tid: MoneyId.GOD_STONE, count: godStones },
    { tid: chest, count: 1 },
    { tid: 110401, count: 1 + day },
    { tid: 113009, count: day },
  ],
}));

export default function rechargeDays(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.ACCUMULATE_DAYT_GIFT,
    hall: HallType.WELFARE,
    sort: 25,
    days: [1, 30],
    every: 30,
    tell: () =>
      game.send(M_ACC_DAY_CHARGE_INFO, { totalRechargeDay: tiers.progress(), AccDayChargeList: ROWS.map(record) }),
  });
  const tiers = new Tiers(game, event, { rows: ROWS, deed: 'payDay', codes: [GOTO, GET, GOT] });
  const record = (row: (typeof ROWS)[number]) => ({ day: row.id, state: tiers.stateOf(row), awardList: row.awards });

  onDeed(game, ({ kind, count }) => {
    // The day's sum equals this payment only if nothing was paid before it. A first payment of 60
    // gives 60 = 60; a second one of 300 gives 360, which differs.
    const isFirst = kind === 'pay' && countDeeds(game, 'pay', { since: midnightOf(game.now()) }) === count;
    if (isFirst) reportDeed(game, 'payDay');
  });

  event.on(C_ACC_DAY_CHARGE_TAKE_AWARD, ({ day }) =>
    game.send(M_ACC_DAY_CHARGE_TAKE_AWARD_RETURN, record(tiers.claim(day.value))),
  );
}
