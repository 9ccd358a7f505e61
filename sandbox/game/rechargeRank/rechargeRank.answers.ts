/*
 * Runs a weekly contest in what players pay, with two kinds of reward. Stages are claimed by the
 * player once his own payments reach them, and places among the rivals are rewarded by mail when a
 * run ends. Both count the same `pay` deeds, which are in gold and not in units of money.
 */
import {
  C_ACT_PAY_RANK_DRAW,
  C_ACT_PAY_RANK_LIST,
  C_ACT_PAY_RANK_SET_SHOW_NAME,
  M_ACT_PAY_RANK_CFG,
  M_ACT_PAY_RANK_DRAW,
  M_ACT_PAY_RANK_INFO,
  M_ACT_PAY_RANK_LIST,
  M_ACT_PAY_RANK_MY_INFO,
} from '#activity/rechargeRank/messages';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { shareOf } from '../chart/ranking';
import { prizesOf, Race } from '../events/race';
import { hallEvent } from '../events/schedule';
import { deedsOf, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { isPlayer } from '../player';

const ID = CampaignType.RECHARGE_RANK;
const PARAM_LEAST = 841;
const BEST_RIVAL = 12_000;
/**
 * Every fifth place among the rivals hides its name.
 */
const SHY_RIVALS = 5;

/** The client expects the highest stage first. */
const STAGES = [
  [5, 6480, 10, 110057],
  [4, 3280, 6, 110055],
  [3, 980, 3, 110054],
  [2, 300, 2, 110053],
  [1, 60, 1, 110052],
].map(([id, need, summons, chest]) => ({
  id,
  need,
  awards: [
    { tid: 110401, count: summons },
    { tid: chest, count: 1 },
    { tid: 111103, count: 2 * summons },
    { tid: MoneyId.COPPER_COIN, count: 20 * need },
  ],
}));

/**
 * Each row begins with the first and the last place it is for, so the ranges must not overlap.
 */
const PLACES = prizesOf(
  [
    [1, 1, 2000, 110057, 20],
    [2, 2, 1500, 110057, 15],
    [3, 3, 1000, 110055, 12],
    [4, 10, 600, 110054, 8],
    [11, 20, 300, 110053, 5],
    [21, 50, 100, 110052, 2],
  ],
  (summons) => [{ tid: 111025, count: summons }],
);

/**
 * On the wire `isShowName` is 1 when the name is hidden, both in the messages sent and in the
 * command that sets it.
 */
class Discretion {
  isNameHidden = false;
}

export default function rechargeRank(game: Game): void {
  // Uses `stages`, which is declared further down, so it must not be called before the setup below
  // is complete.
  const tellOwn = () =>
    game.send(M_ACT_PAY_RANK_MY_INFO, {
      accPay: stages.progress(),
      isShowName: Number(game.state(Discretion).isNameHidden),
      idList: [...stages.taken()],
    });
  const event = hallEvent(game, {
    id: ID,
    hall: HallType.CAMPAIGN,
    days: [1, 7],
    every: 7,
    tell: (): void => {
      // There may be no run at this moment; the times are then left undefined.
      const run = event.run;
      game.send(M_ACT_PAY_RANK_INFO, { rankId: ID, beginTime: run?.start, endTime: run?.end });
      game.send(M_ACT_PAY_RANK_CFG, {
        stageList: STAGES.map(({ id, need, awards }) => ({ id, chargeNum: need, awardList: awards })),
        rankList: PLACES.map(({ min, max, awards }) => ({ min, max, awardList: awards })),
      });
      tellOwn();
    },
    end: (run) => race.mailPrize(rowsOf<{ name: string }>('campaignHall')[ID]?.name ?? '', run),
  });
  const stages = new Tiers(game, event, { rows: STAGES, deed: 'pay' });
  const race = new Race(game, event, {
    awards: PLACES,
    // Counts only the payments within the run, so each contest starts from zero.
    own: (run) => deedsOf(game, 'pay', run),
    of: (rival) => shareOf(game, rival, BEST_RIVAL),
    least: parameter(PARAM_LEAST),
  });

  event.onQuestion(C_ACT_PAY_RANK_LIST, () => {
    // The player's own row follows his setting. For the others the place decides: 5, 10, 15 and so
    // on are shy.
    const isShy = (id: string, place: number) =>
      isPlayer(game, id) ? game.state(Discretion).isNameHidden : place % SHY_RIVALS === 0;
    game.send(M_ACT_PAY_RANK_LIST, {
      list: race.rank().rows.map(({ id, name, value, place }) => ({
        id,
        isShowName: Number(isShy(id, place)),
        name,
        num: value,
        rank: place,
      })),
    });
  });
  event.on(C_ACT_PAY_RANK_DRAW, ({ stageId }) => {
    // Claimed first, so that the player's info sent next already lists the stage.
    stages.claim(stageId);
    tellOwn();
    game.send(M_ACT_PAY_RANK_DRAW, { succ: 0, stageId });
  });
  event.on(C_ACT_PAY_RANK_SET_SHOW_NAME, ({ isShowName }) => {
    game.state(Discretion).isNameHidden = isShowName.value === 1;
    tellOwn();
  });
}
