/*
 * Runs a ranked event in the celebration hall, in which turns of the wheel are the deeds that
 * count. The event announces its dates and award tables, the tiers pay for the player's own turns,
 * and the race sets him against rivals and mails the prizes when a run ends. The three use one
 * another in callbacks, so none of these callbacks may run before all three have been built.
 */
import * as wire from '#activity/findDragon/messages';
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { shareOf } from '../chart/ranking';
import { Race } from '../events/race';
import { hallEvent } from '../events/schedule';
import { deedsOf, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { CELEBRATION_DAYS } from './celebration';

const ID = CampaignType.FIND_DRAGON;
const PARAM_LEAST = 842;
/**
 * Stages are defined in turns, but the client is told points: the stage that needs 30 turns is
 * sent as 300, and 12 turns are shown as 120.
 */
const POINTS_OF_A_TURN = 10;
const BEST_RIVAL = 2400;

/** Awards by turns of the wheel. The client expects the highest first. */
const STAGES = [
  [5, 100, 110057, 10],
  [4, 60, 110055, 6],
  [3, 30, 110055, 4],
  [2, 10, 110054, 2],
  [1, 1, 110053, 1],
].map(([id, need, chest, count]) => ({
  id,
  need,
  awards: [
    { tid: chest, count: 1 },
    { tid: 110508, count },
    { tid: 111103, count: 2 * count },
    { tid: 110401, count },
  ],
}));

const PLACES = [
  [1, 1, 2000, 110057, 30],
  [2, 2, 1500, 110057, 20],
  [3, 3, 1000, 110055, 15],
  [4, 10, 600, 110054, 10],
  [11, 20, 300, 110053, 6],
  [21, 50, 100, 110052, 3],
].map(([min, max, gold, chest, tickets]) => ({
  min,
  max,
  awards: [
    { tid: MoneyId.GOLD_COIN, count: gold },
    { tid: chest, count: 1 },
    { tid: 110509, count: tickets },
    { tid: 111025, count: tickets },
  ],
}));

export default function findDragon(game: Game): void {
  const tellOwn = () =>
    game.send(wire.M_ACT_TREASURE_RANK_MY_INFO, {
      accGrade: POINTS_OF_A_TURN * stages.progress(),
      idList: [...stages.taken()],
    });
  const event = hallEvent(game, {
    id: ID,
    hall: HallType.KINGDOM_CELEBRATION,
    sort: 1,
    ...CELEBRATION_DAYS,
    tell: (): void => {
      // Without a run both times are undefined, where destructuring `event.run` directly would
      // throw.
      const { start, end } = event.run ?? {};
      game.send(wire.M_ACT_TREASURE_RANK_INFO, { beginTime: start, endTime: end, rankId: ID });
      game.send(wire.M_ACT_TREASURE_RANK_CFG, {
        stageList: STAGES.map(({ id, need, awards }) => ({
          id,
          gradeNum: POINTS_OF_A_TURN * need,
          awardList: awards,
        })),
        rankList: PLACES.map(({ min, max, awards }) => ({ min, max, awardList: awards })),
      });
      tellOwn();
    },
    end: (run) => race.mailPrize(rowsOf<{ name: string }>('campaignHall')[ID]?.name ?? '', run),
  });
  const stages = new Tiers(game, event, { rows: STAGES, deed: 'draw', of: ID });
  const race = new Race(game, event, {
    awards: PLACES,
    // Counts the deeds of the run that is passed in, in the same unit of points as the rivals'
    // values below.
    own: (run) => POINTS_OF_A_TURN * deedsOf(game, 'draw', run, ID),
    // The share is taken of 2400 / 10 = 240 turns and then scaled back: a share of 57 turns ranks
    // as 570 points.
    of: (rival) => POINTS_OF_A_TURN * shareOf(game, rival, BEST_RIVAL / POINTS_OF_A_TURN),
    least: parameter(PARAM_LEAST),
  });

  event.onQuestion(wire.C_ACT_TREASURE_RANK_LIST, () =>
    game.send(wire.M_ACT_TREASURE_RANK_LIST, {
      list: race.rank().rows.map(({ id, name, value, place }) => ({ id, name, num: value, rank: place })),
    }),
  );
  event.on(wire.C_ACT_TREASURE_RANK_DRAW, ({ stageId }) => {
    // The claim comes first, so that the list sent next already contains this stage.
    stages.claim(stageId);
    tellOwn();
    game.send(wire.M_ACT_TREASURE_RANK_DRAW, { succ: 0, stageId });
  });
}
