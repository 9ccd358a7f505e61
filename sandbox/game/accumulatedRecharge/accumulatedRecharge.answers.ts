/*
 * Runs a hall event in which the player claims awards according to what he has paid. `ROWS` is the
 * one source for it: `Tiers` judges progress and claims by these rows, and `CFG` holds the same
 * rows under the field names of the message. Each claim tells everything again, so the client sees
 * the new state at once.
 */
import { C_ADD_PAY_GET_AWARD, M_ADD_PAY_CFG, M_ADD_PAY_INFO } from '#activity/accumulatedRecharge/messages';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

/**
 * The last two counts follow from the row's place: the third row (`at` = 2) has id 3, 6 of item
 * 110401 and 3 of item 113009.
 */
const ROWS = [
  [60, 10, 110052],
  [300, 50, 110053],
  [980, 150, 110053],
  [1980, 300, 110054],
  [3280, 500, 110054],
  [6480, 1000, 110055],
  [12960, 2000, 110055],
  [20000, 3000, 110057],
].map(([need, godStones, chest], at) => ({
  id: at + 1,
  need,
  awards: [
    { tid: chest, count: 1 },
    { tid: 110401, count: 2 + 2 * at },
    { tid: 113009, count: 1 + at },
    { tid: MoneyId.GOD_STONE, count: godStones },
  ],
}));

const CFG = ROWS.map(({ id, need, awards }) => ({
  id,
  needMoney: need,
  awardList: awards.map(({ tid, count }) => ({ awardId: tid, awardNum: count })),
}));

export default function accumulatedRecharge(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.ADDPAY,
    hall: HallType.CAMPAIGN,
    sort: 21,
    days: [1, 10],
    every: 10,
    // Reads `tiers`, which is declared further down because it needs the event itself. A call
    // before that line has run would throw.
    tell() {
      game.send(M_ADD_PAY_CFG, { cfg: CFG });
      game.send(M_ADD_PAY_INFO, {
        paidMoney: tiers.progress(),
        endTime: event.run?.end,
        awardState: tiers.list().map(({ id, state }) => ({ id, awardState: state })),
      });
    },
  });
  const tiers = new Tiers(game, event, { rows: ROWS, deed: 'pay' });

  event.on(C_ADD_PAY_GET_AWARD, ({ id }) => {
    tiers.claim(id.value);
    event.tell();
  });
}
