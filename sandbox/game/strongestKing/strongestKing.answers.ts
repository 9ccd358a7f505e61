/*
 * Runs a contest of one-day stages, each scoring a different deed, with a ranking per stage and
 * one over the whole run. A stage's score is counted from the deeds inside its own day, and the
 * total is the sum of those scores. Goals are checked against their stage's score, and each stage
 * has its own Race whose prizes are mailed as the days pass, while the overall race pays at the
 * end. The handlers rely on event, goals and the races having been created first.
 */
import {
  C_STRONGEST_KING_DRAW,
  C_STRONGEST_KING_INFO,
  C_STRONGEST_KING_RANK,
  C_STRONGEST_KING_STAGE_RANK,
  M_STRONGEST_KING_INFO,
  M_STRONGEST_KING_PRIVATE_UPDATE,
  M_STRONGEST_KING_RANK,
  M_STRONGEST_KING_STAGE_RANK,
} from '#activity/strongestKing/messages';
import type { StrongestKingPrivateAwardConfigVo, StrongestKingRankAwardVo } from '#activity/strongestKing/records';
import { KING_CYCLE, KING_STAGES } from '#content/features/strongestKing/stages';
import { rowsOf } from '#content/tables';
import { shareOf } from '../chart/ranking';
import { awardsOfRows, rankingRecord } from '../contest/ranking';
import { type Deed, onDeed } from '../deeds';
import type { Run } from '../events/Event';
import { Race } from '../events/race';
import { ownEvent } from '../events/schedule';
import { deedsOf, Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { need } from '../refusal';
import { sum } from '../sum';
import { DAY } from '../time';

const NAME = '最强王者';
const FIRST_DAY = 30;
const BEST_RIVAL_A_STAGE = 5000;
const STAGES = KING_STAGES.map(({ points, errand }, i) => ({
  id: i + 1,
  points,
  deed: errand.goal.kind as Deed['kind'],
}));
const GOALS = Object.entries(rowsOf<StrongestKingPrivateAwardConfigVo>('strongestKingGoal')).map(([id, row]) => ({
  id: Number(id),
  stage: row?.stage ?? 0,
  need: row?.score ?? 0,
  awards: row?.award ?? [],
}));
const placesOf = (table: string) => Object.values(rowsOf<StrongestKingRankAwardVo>(table)).flatMap((row) => row ?? []);

export default function strongestKing(game: Game): void {
  // Stages count from 1 and follow each other without a gap: stage 3 runs from start + 2 days to
  // start + 3 days.
  const spanOf = ({ start }: Run, stage: number) => ({ start: start + (stage - 1) * DAY, end: start + stage * DAY });
  // The stage must be one of the STAGES ids, since the lookup is taken apart at once. Without a
  // run the score is 0.
  const scoreIn = (stage: number, run = event.run): number => {
    const { deed, points } = STAGES[stage - 1];
    return run ? points * deedsOf(game, deed, spanOf(run, stage)) : 0;
  };
  const total = (run = event.run): number => sum(STAGES, ({ id }) => scoreIn(id, run));
  // Gives the stage of today, or 0 outside the running days, also while the event lingers.
  const running = () => (event.isRunning ? event.day : 0);
  const part = (stageId: number) => ({
    stageId,
    privateScore: scoreIn(stageId),
    privateGoalList: goals
      .list()
      .filter(({ stage }) => stage === stageId)
      .map(({ id, state }) => ({ id, status: state })),
  });
  const tellStage = (stage: number) =>
    game.send(M_STRONGEST_KING_PRIVATE_UPDATE, { cycle: KING_CYCLE, ...part(stage) });
  /** Also sent at the contest's end, since the client removes the icon only then. */
  const tellInfo = (run: Run) =>
    game.send(M_STRONGEST_KING_INFO, {
      cycle: KING_CYCLE,
      stageId: running(),
      startTime: run.start,
      endTime: run.showEnd,
      stageList: STAGES.map(({ id }) => {
        const { start, end } = spanOf(run, id);
        return { ...part(id), startTime: start, endTime: end };
      }),
    });

  const event = ownEvent(game, {
    days: [FIRST_DAY, FIRST_DAY + STAGES.length - 1],
    lingers: 1,
    tell: () => event.run && tellInfo(event.run),
    // Pays the stage that has just ended. On day 2 the index is 0, which is the race of stage 1;
    // on day 1 it is -1, where no race exists and nothing is mailed.
    renew: () => event.run && stageRaces[event.day - 2]?.mailPrize(`${NAME}阶段`, event.run),
    end(run) {
      race.mailPrize(NAME, run);
      tellInfo(run);
    },
  });
  const goals = new Tiers(game, event, { rows: GOALS, progress: ({ stage }) => scoreIn(stage) });
  const stageRaces = STAGES.map(
    ({ id }) =>
      new Race(game, event, {
        awards: awardsOfRows(placesOf('strongestKingStageRankAward').filter(({ stage }) => stage === id)),
        own: (run) => scoreIn(id, run),
        of: (rival) => shareOf(game, rival, BEST_RIVAL_A_STAGE),
      }),
  );
  const race = new Race(game, event, {
    awards: awardsOfRows(placesOf('strongestKingRankAward')),
    own: total,
    // A rival gains one full stage share a day: a share of 4000 makes 12000 on day 3. A day of 0
    // counts as all stages, giving the final score.
    of: (rival) => shareOf(game, rival, BEST_RIVAL_A_STAGE) * Math.min(STAGES.length, event.day || STAGES.length),
  });

  // When nothing is running the index is -1, so no deed matches and no update goes out.
  onDeed(game, ({ kind }) => kind === STAGES[running() - 1]?.deed && tellStage(running()));
  event.on(C_STRONGEST_KING_INFO, () => event.tell());
  event.on(C_STRONGEST_KING_RANK, () => game.send(M_STRONGEST_KING_RANK, rankingRecord(game, race.rank(), total())));
  event.on(C_STRONGEST_KING_STAGE_RANK, ({ stageId: { value: stage } }) =>
    game.send(M_STRONGEST_KING_STAGE_RANK, rankingRecord(game, need(stageRaces[stage - 1]).rank(), scoreIn(stage))),
  );
  // The claimed row names its stage, so only that stage is sent again.
  event.on(C_STRONGEST_KING_DRAW, ({ id }) => tellStage(goals.claim(id).stage));
}
