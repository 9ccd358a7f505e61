/*
 * Rewards payments during the opening days in two ways: a gift for what was paid on the current
 * day, and boxes for the number of days on which enough was paid. A `pay` deed that lifts the
 * day's total to the need is turned into a `fullPayDay` deed, and the boxes count those. Claims go
 * through `Tiers`, after which the new states are sent ahead of the answer.
 */
import {
  C_CNT_PAY_AWARD_GET,
  C_CNT_PAY_EXTRA_AWARD_GET,
  CLAIMED,
  M_CNT_PAY_AWARD_CFG,
  M_CNT_PAY_AWARD_GET,
  M_CNT_PAY_AWARD_INFO,
  M_CNT_PAY_EXTRA_AWARD_GET,
} from '#activity/sevenDayRecharge/messages';
import { CampaignType } from '#core/const/CampaignType';
import { MoneyId } from '#core/money/MoneyId';
import { countDeeds, onDeed, reportDeed } from '../deeds';
import { hallEvent } from '../events/schedule';
import { type Tier, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { OPENING } from '../openServer/opening';
import { midnightOf } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    fullPayDay: 'days on which the player has paid what a gift of the first seven days costs';
  }
}

/** In gold. */
const DAILY_NEED = 60;
const SPEED_UPS = [111103, 111009, 111025, 111103, 111009, 111025, 111104];
const CHESTS = [110052, 110052, 110053, 110053, 110054, 110054, 110057];

/**
 * The gold runs from 60 on day 1 to 120 on day 7; the second item's count goes 2, 2, 3, 3, 4, 4,
 * 5.
 */
const DAYS: readonly Tier[] = SPEED_UPS.map((speedUp, at) => ({
  id: at + 1,
  need: DAILY_NEED,
  awards: [
    { tid: MoneyId.GOLD_COIN, count: 60 + 10 * at },
    { tid: 110401, count: 2 + Math.floor(at / 2) },
    { tid: speedUp, count: 2 },
    { tid: 113009, count: 1 + at },
  ],
}));

/**
 * `need` counts full days here, not gold: box 3 needs three of them and holds 150 gold.
 */
const BOXES: readonly Tier[] = CHESTS.map((chest, at) => ({
  id: at + 1,
  need: at + 1,
  awards: [
    { tid: chest, count: 1 },
    { tid: MoneyId.GOLD_COIN, count: 50 * (at + 1) },
    { tid: 110033, count: 1 + at },
  ],
}));

const CFG = {
  dailyAward: DAYS.map(({ id, need, awards }) => ({ days: id, id, num: need, award: awards })),
  extraAward: BOXES.map(({ id, need, awards }) => ({ days: need, id, award: awards })),
};

const statesOf = (tiers: Tiers<Tier>) => tiers.list().map(({ id, state }) => ({ id, state }));

export default function sevenDayRecharge(game: Game): void {
  const paidToday = () => countDeeds(game, 'pay', { since: midnightOf(game.now()) });
  const tellStates = () => game.send(M_CNT_PAY_AWARD_INFO, { dailyState: statesOf(days), addState: statesOf(boxes) });

  const event = hallEvent(game, {
    ...OPENING,
    id: CampaignType.SEVENPAY,
    sort: 7,
    // `tellStates` reads `days` and `boxes`, which are set only below, so this must not run while
    // the event is being made.
    tell() {
      game.send(M_CNT_PAY_AWARD_CFG, CFG);
      tellStates();
    },
  });
  // A gift makes progress only on its own day; on other days its progress is 0.
  const days = new Tiers(game, event, { rows: DAYS, progress: ({ id }) => (id === event.day ? paidToday() : 0) });
  const boxes = new Tiers(game, event, { rows: BOXES, deed: 'fullPayDay' });

  onDeed(game, ({ kind, count }) => {
    const paid = kind === 'pay' ? paidToday() : 0;
    // True only for the payment that crosses the need. If 40 raises the total from 30 to 70, then
    // 70 - 40 is below 60 and the day is reported; a further 10 gives 80 - 10 = 70 and reports
    // nothing. Other deeds have `paid` 0, so the deed reported here can't set off another.
    if (paid >= DAILY_NEED && paid - count < DAILY_NEED) reportDeed(game, 'fullPayDay');
  });

  event.on(C_CNT_PAY_AWARD_GET, ({ id: { value: id } }) => {
    days.claim(id);
    tellStates();
    game.send(M_CNT_PAY_AWARD_GET, { id, state: CLAIMED });
  });
  event.on(C_CNT_PAY_EXTRA_AWARD_GET, ({ id: { value: id } }) => {
    boxes.claim(id);
    tellStates();
    game.send(M_CNT_PAY_EXTRA_AWARD_GET, { id, state: CLAIMED });
  });
}
