/*
 * Runs a contest of consecutive one-day stages after the server's opening, in which deeds of a
 * stage's kind earn points for the player and his camp. Scores aren't stored: they are recounted
 * from the deeds and the rivals' shares whenever a status or ranking needs them. The only state
 * kept is which goals are claimed and whether the ranks are settled. While a stage runs, a
 * matching deed sends that stage's goals anew, and the first new day after the last stage settles
 * the ranks by mail. On a merged server no stage runs.
 */
import { KINGDOM_STAGES } from '#content/features/countryKingdom/stages';
import { rowsOf } from '#content/tables';
import { TEXT_EVENT_OVER } from '#core/text/words';
import {
  C_STRONGEST_KINGDOM_CAMP_RANK,
  C_STRONGEST_KINGDOM_DRAW,
  C_STRONGEST_KINGDOM_INFO,
  C_STRONGEST_KINGDOM_RANK,
  C_STRONGEST_KINGDOM_STAGE_RANK,
  M_STRONGEST_KINGDOM_CAMP_RANK,
  M_STRONGEST_KINGDOM_CAMP_UPDATE,
  M_STRONGEST_KINGDOM_INFO,
  M_STRONGEST_KINGDOM_PRIVATE_UPDATE,
  M_STRONGEST_KINGDOM_RANK,
  M_STRONGEST_KINGDOM_STAGE_RANK,
} from '#country/kingdom/messages';
import { CountryAwardState, CountryType } from '#country/nation/constants';
import { amountsOf } from '#items/prop/amounts';
import { addItems } from '../bag/items';
import { rankAmongRivals, shareOf } from '../chart/ranking';
import { rankingRecord } from '../contest/ranking';
import { campOf, onNationInfo } from '../country/Nation';
import { officeOf } from '../country/offices';
import { isMerged } from '../countryCity/cities';
import { countDeeds, onDeed } from '../deeds';
import { openServerTime } from '../events/Event';
import type { Game } from '../Game';
import { sendMail } from '../mail/sendMail';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { sum } from '../sum';
import { DAY } from '../time';

interface GoalRow {
  readonly stage: number;
  readonly target: number;
  readonly score: number;
  readonly award: readonly { readonly tid: number; readonly num: number }[];
}

interface RankRow extends Pick<GoalRow, 'award'> {
  /** The type of the office, in the nations' table. */
  readonly type?: number;
  readonly startRank: number;
  readonly endRank: number;
}

const CYCLE = 1;
/** All offices from this one on share their awards. */
const LESSER_OFFICES = 5;
const PARAM_FIRST_DAY = 663;
/**
 * The values of a goal's `target`: 1 measures the player's own score, 2 that of his whole camp.
 */
const [OWN, NATION] = [1, 2];
const BEST_RIVAL_A_STAGE = 1500;
const GOALS = rowsOf('kingdomGoal') as Record<number, GoalRow>;
const STAGES = KINGDOM_STAGES.map((_, i) => i + 1);

/**
 * `ids` holds the claimed goals of all stages, and `areRanksPaid` keeps later days from mailing
 * the ranks again.
 */
class KingdomClaims {
  readonly ids = new Set<number>();
  areRanksPaid = false;
}

/**
 * The parameter counts days from 1: with a value of 3, stage 1 starts 3 + 1 - 2 = 2 days after the
 * opening. The number after the last stage is allowed too and gives the contest's end.
 */
const startOf = (game: Game, stage: number) => openServerTime(game) + (parameter(PARAM_FIRST_DAY) + stage - 2) * DAY;
/**
 * Gives 0 when no stage runs. A stage includes its start but not its end, so two never overlap.
 */
const running = (game: Game) =>
  isMerged(game)
    ? 0
    : (STAGES.find((stage) => startOf(game, stage) <= game.now() && game.now() < startOf(game, stage + 1)) ?? 0);

/**
 * Takes the deeds since the stage's start less those since the next start, which leaves the
 * stage's own. With 7 and 2 deeds at 10 points each, the score is 10 * (7 - 2) = 50.
 */
function ownScore(game: Game, stage: number): number {
  const { deed, points } = KINGDOM_STAGES[stage - 1];
  const since = (time: number) => countDeeds(game, deed, { since: time });
  return points * (since(startOf(game, stage)) - since(startOf(game, stage + 1)));
}

/** Rivals have all their points on a stage's first morning. */
const rivalScore = (game: Game, rival: Rival, stage: number) =>
  startOf(game, stage) <= game.now() ? shareOf(game, rival, BEST_RIVAL_A_STAGE) : 0;

/**
 * The player's score is added apart from the rivals', and only for his own camp.
 */
function campScore(game: Game, camp: number, stage: number): number {
  const members = game.world.rivals.filter((rival) => rival.camp === camp);
  return sum(members, (rival) => rivalScore(game, rival, stage)) + (camp === campOf(game) ? ownScore(game, stage) : 0);
}

function statusOf(game: Game, id: number): number {
  const { stage, target, score } = GOALS[id];
  // Checked before the score, so a claimed goal can't become claimable again.
  if (game.state(KingdomClaims).ids.has(id)) return CountryAwardState.CLAIMED;
  const reached = target === OWN ? ownScore(game, stage) : campScore(game, campOf(game), stage);
  return reached >= score ? CountryAwardState.CLAIMABLE : CountryAwardState.RUNNING;
}

const goalsOf = (game: Game, stage: number, target: number) =>
  Object.keys(GOALS)
    .map(Number)
    .filter((id) => GOALS[id].stage === stage && GOALS[id].target === target)
    .map((id) => ({ id, status: statusOf(game, id) }));

const ownPart = (game: Game, stageId: number) => ({
  stageId,
  privateScore: ownScore(game, stageId),
  privateGoalList: goalsOf(game, stageId, OWN),
});

const campPart = (game: Game, stageId: number) => ({
  stageId,
  campScore: campScore(game, campOf(game), stageId),
  campGoalList: goalsOf(game, stageId, NATION),
});

/**
 * Equal scores keep their order in the sort, so tied camps still get different ranks.
 */
const campRanks = (game: Game) =>
  Object.values(CountryType)
    .map((camp) => ({ camp, score: sum(STAGES, (stage) => campScore(game, camp, stage)) }))
    .sort((a, b) => b.score - a.score)
    .map((row, i) => ({ ...row, rank: i + 1 }));

function tellInfo(game: Game): void {
  game.send(M_STRONGEST_KINGDOM_INFO, {
    cycle: CYCLE,
    stageId: running(game),
    startTime: startOf(game, 1),
    endTime: startOf(game, STAGES.length + 1),
    stageList: STAGES.map((stage) => ({
      ...ownPart(game, stage),
      ...campPart(game, stage),
      startTime: startOf(game, stage),
      endTime: startOf(game, stage + 1),
    })),
    campRankList: campRanks(game),
  });
}

function tellStage(game: Game, stage: number): void {
  game.send(M_STRONGEST_KINGDOM_PRIVATE_UPDATE, { cycle: CYCLE, ...ownPart(game, stage) });
  game.send(M_STRONGEST_KINGDOM_CAMP_UPDATE, { cycle: CYCLE, ...campPart(game, stage) });
}

function rankingOver(game: Game, stages: readonly number[]) {
  const own = sum(stages, (stage) => ownScore(game, stage));
  const ranking = rankAmongRivals(game, {
    own,
    of: (rival) => sum(stages, (stage) => rivalScore(game, rival, stage)),
  });
  return rankingRecord(game, ranking, own);
}

/**
 * Picks the row whose range holds the place, both ends included, and sends nothing if there is
 * none. Without a `type`, only rows that have none match.
 */
function mailRank(game: Game, table: string, place: number, text: string, type?: number): void {
  const row = Object.values(rowsOf<RankRow>(table)).find(
    (row) => row && row.type === type && row.startRank <= place && place <= row.endRank,
  );
  if (row) sendMail(game, { title: '最强王国奖励', text, values: [place], gifts: amountsOf(row.award) });
}

/** Pays the ranks once the last stage is over, and only to a player who has scored. */
function payRanks(game: Game): void {
  const claims = game.state(KingdomClaims);
  if (claims.areRanksPaid || game.now() < startOf(game, STAGES.length + 1)) return;
  // Set before the checks below, so a player without a score is settled too and isn't looked at
  // again on later days.
  claims.areRanksPaid = true;
  const { rank, score } = rankingOver(game, STAGES).myRank;
  if (!score || isMerged(game)) return;
  const campRank = campRanks(game).find(({ camp }) => camp === campOf(game))?.rank ?? 0;
  const office = Math.min(LESSER_OFFICES, officeOf(game));
  mailRank(game, 'kingdomPrivateAward', rank, '最强王国已经落幕，主公位列第{0}名，特此嘉奖。');
  mailRank(game, 'kingdomCampAward', campRank, '最强王国已经落幕，我国位列第{0}名，论功行赏。', office);
}

function answerDraw(game: Game, { id }: C_STRONGEST_KINGDOM_DRAW): void {
  const { stage, award } = need(GOALS[id]);
  // Any running stage will do, so goals of earlier stages can be claimed until the last stage
  // ends.
  need(running(game), TEXT_EVENT_OVER);
  need(statusOf(game, id) !== CountryAwardState.CLAIMED, Refused.CLAIMED);
  need(statusOf(game, id) === CountryAwardState.CLAIMABLE, Refused.NOT_MET);
  // Recorded before `tellStage`, which works out the status anew and so sends this goal as
  // claimed.
  game.state(KingdomClaims).ids.add(id);
  addItems(game, amountsOf(award));
  tellStage(game, stage);
}

export default function strongestKingdom(game: Game): void {
  game.onNewDay(() => payRanks(game));
  onNationInfo(game, () => running(game) && tellInfo(game));
  // With no running stage the index is -1, which finds no entry, so no deed matches.
  onDeed(game, ({ kind }) => kind === KINGDOM_STAGES[running(game) - 1]?.deed && tellStage(game, running(game)));
  game.on(C_STRONGEST_KINGDOM_INFO, () => tellInfo(game));
  game.on(C_STRONGEST_KINGDOM_CAMP_RANK, () =>
    game.send(M_STRONGEST_KINGDOM_CAMP_RANK, { campRankList: campRanks(game) }),
  );
  game.on(C_STRONGEST_KINGDOM_RANK, () => game.send(M_STRONGEST_KINGDOM_RANK, rankingOver(game, STAGES)));
  // The filter turns an unknown number into an empty list, so `KINGDOM_STAGES` isn't read out of
  // its range.
  game.on(C_STRONGEST_KINGDOM_STAGE_RANK, ({ stageId }) =>
    game.send(
      M_STRONGEST_KINGDOM_STAGE_RANK,
      rankingOver(
        game,
        STAGES.filter((stage) => stage === stageId.value),
      ),
    ),
  );
  game.on(C_STRONGEST_KINGDOM_DRAW, (command) => answerDraw(game, command));
}
