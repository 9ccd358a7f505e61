/*
 * Sells up to seven lamps during the opening event and pays part of the price back from days 4 and
 * 7 on. The board, kept for each run of the event, holds the lamps lit and the rebates already
 * paid. `rebates` works out amounts and states from it afresh, for the message as well as for a
 * claim, so the player gets the amount that the board gives at that moment.
 */
import { C_ACTIVITY_QXJC, C_ACTIVITY_QXJC_GET, M_ACTIVITY_QXJC_INFO, RebateState } from '#activity/sevenStar/messages';
import { CampaignType } from '#core/const/CampaignType';
import { MoneyId } from '#core/money/MoneyId';
import { addItems, charge } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { OPENING } from '../openServer/opening';
import { need, Refused } from '../refusal';

const PRICE = 100;
const LAMPS = 7;
/** From each of these days on, the player has got back this share of his spending in total. */
const REBATES = [
  { days: 4, share: 0.5 },
  { days: 7, share: 1.2 },
];

export default function sevenStar(game: Game): void {
  const event = hallEvent(game, { ...OPENING, id: CampaignType.SEVENSTAR, sort: 8, tell });
  const board = event.perRun(() => ({ lit: 0, returned: new Map<number, number>() }));

  function rebates() {
    const { lit, returned } = board();
    let before = 0;
    // The shares are totals, so each rebate is reduced by those before it, and the rows must stay
    // in order of days. Four lamps cost 400: day 4 returns 200, and day 7 returns 480 - 200 = 280.
    return REBATES.map(({ days, share }) => {
      // A claimed rebate keeps the amount that was paid. If 200 was claimed and all seven lamps
      // are lit later, day 7 returns 840 - 200 = 640.
      const amount = returned.get(days) ?? Math.round(lit * PRICE * share) - before;
      before += amount;
      const state = event.day >= days && amount > 0 ? RebateState.READY : RebateState.LOCKED;
      // While a rebate is due, the client lets the player light no lamp. Nobody can claim a rebate of 0, so it counts
      // as claimed.
      const isPast = returned.has(days) || (event.day >= days && !amount && days < OPENING.days[1]);
      return { days, RecMoneyCount: amount, RecState: isPast ? RebateState.TAKEN : state };
    });
  }

  function tell(): void {
    const { lit } = board();
    game.send(M_ACTIVITY_QXJC_INFO, {
      price: PRICE,
      remainLightCount: LAMPS - lit,
      costMoney: lit * PRICE,
      lightedCount: lit,
      curDayId: event.day,
      rebateRecordArr: rebates(),
    });
  }

  event.on(C_ACTIVITY_QXJC, () => {
    need(board().lit < LAMPS, Refused.NO_MORE_TODAY);
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: PRICE }]);
    board().lit++;
    tell();
  });
  event.on(C_ACTIVITY_QXJC_GET, ({ rebateDays: { value: days } }) => {
    const rebate = need(rebates().find((one) => one.days === days));
    need(
      rebate.RecState === RebateState.READY,
      rebate.RecState === RebateState.TAKEN ? Refused.CLAIMED : Refused.TOO_EARLY,
    );
    // The amount is stored, not just a flag, because `rebates` subtracts it from the later one.
    board().returned.set(days, rebate.RecMoneyCount);
    addItems(game, [{ tid: MoneyId.GOLD_COIN, count: rebate.RecMoneyCount }]);
    tell();
  });
}
