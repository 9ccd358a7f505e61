import { KINGDOM_STAGES } from '#content/features/countryKingdom/stages';
import { rowsOf } from '#content/tables';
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
import { openServerTime, TEXT_NOT_RUNNING } from '../events/Event';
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
  /** The office's, in the nations' table. */
  readonly type?: number;
  readonly startRank: number;
  readonly endRank: number;
}

const CYCLE = 1;
/** All offices from this one on share their awards. */
const LESSER_OFFICES = 5;
const PARAM_FIRST_DAY = 663;
const [OWN, NATION] = [1, 2];
const BEST_RIVAL_A_STAGE = 1500;
const GOALS = rowsOf('kingdomGoal') as Record<number, GoalRow>;
const STAGES = KINGDOM_STAGES.map((_, i) => i + 1);

class KingdomClaims {
  readonly ids = new Set<number>();
  areRanksPaid = false;
}

export default function strongestKingdom(game: Game): void {
  const startOf = (stage: number) => openServerTime(game) + (parameter(PARAM_FIRST_DAY) + stage - 2) * DAY;
  const running = () =>
    isMerged(game) ? 0 : (STAGES.find((stage) => startOf(stage) <= game.now() && game.now() < startOf(stage + 1)) ?? 0);

  function ownScore(stage: number): number {
    const { deed, points } = KINGDOM_STAGES[stage - 1];
    const since = (time: number) => countDeeds(game, deed, { since: time });
    return points * (since(startOf(stage)) - since(startOf(stage + 1)));
  }

  /** Rivals have all their points on a stage's first morning. */
  const rivalScore = (rival: Rival, stage: number) =>
    startOf(stage) <= game.now() ? shareOf(game, rival, BEST_RIVAL_A_STAGE) : 0;

  function campScore(camp: number, stage: number): number {
    const members = game.world.rivals.filter((rival) => rival.camp === camp);
    return sum(members, (rival) => rivalScore(rival, stage)) + (camp === campOf(game) ? ownScore(stage) : 0);
  }

  function statusOf(id: number): number {
    const { stage, target, score } = GOALS[id];
    if (game.state(KingdomClaims).ids.has(id)) return CountryAwardState.CLAIMED;
    const reached = target === OWN ? ownScore(stage) : campScore(campOf(game), stage);
    return reached >= score ? CountryAwardState.CLAIMABLE : CountryAwardState.RUNNING;
  }

  const goalsOf = (stage: number, target: number) =>
    Object.keys(GOALS)
      .map(Number)
      .filter((id) => GOALS[id].stage === stage && GOALS[id].target === target)
      .map((id) => ({ id, status: statusOf(id) }));
  const ownPart = (stageId: number) => ({
    stageId,
    privateScore: ownScore(stageId),
    privateGoalList: goalsOf(stageId, OWN),
  });
  const campPart = (stageId: number) => ({
    stageId,
    campScore: campScore(campOf(game), stageId),
    campGoalList: goalsOf(stageId, NATION),
  });

  const campRanks = () =>
    Object.values(CountryType)
      .map((camp) => ({ camp, score: sum(STAGES, (stage) => campScore(camp, stage)) }))
      .sort((a, b) => b.score - a.score)
      .map((row, i) => ({ ...row, rank: i + 1 }));

  function tellInfo(): void {
    game.send(M_STRONGEST_KINGDOM_INFO, {
      cycle: CYCLE,
      stageId: running(),
      startTime: startOf(1),
      endTime: startOf(STAGES.length + 1),
      stageList: STAGES.map((stage) => ({
        ...ownPart(stage),
        ...campPart(stage),
        startTime: startOf(stage),
        endTime: startOf(stage + 1),
      })),
      campRankList: campRanks(),
    });
  }

  function tellStage(stage: number): void {
    game.send(M_STRONGEST_KINGDOM_PRIVATE_UPDATE, { cycle: CYCLE, ...ownPart(stage) });
    game.send(M_STRONGEST_KINGDOM_CAMP_UPDATE, { cycle: CYCLE, ...campPart(stage) });
  }

  function rankingOver(stages: readonly number[]) {
    const own = sum(stages, ownScore);
    const ranking = rankAmongRivals(game, {
      own,
      of: (rival) => sum(stages, (stage) => rivalScore(rival, stage)),
    });
    return rankingRecord(game, ranking, own);
  }

  function mailRank(table: string, place: number, text: string, type?: number): void {
    const row = Object.values(rowsOf<RankRow>(table)).find(
      (row) => row && row.type === type && row.startRank <= place && place <= row.endRank,
    );
    if (row) sendMail(game, { title: '最强王国奖励', text, values: [place], gifts: amountsOf(row.award) });
  }

  /** Once the last stage is over, and only to who has scored. */
  function payRanks(): void {
    const claims = game.state(KingdomClaims);
    if (claims.areRanksPaid || game.now() < startOf(STAGES.length + 1)) return;
    claims.areRanksPaid = true;
    const { rank, score } = rankingOver(STAGES).myRank;
    if (!score || isMerged(game)) return;
    const campRank = campRanks().find(({ camp }) => camp === campOf(game))?.rank ?? 0;
    const office = Math.min(LESSER_OFFICES, officeOf(game));
    mailRank('kingdomPrivateAward', rank, '最强王国已经落幕，主公名列第{0}，特此嘉奖。');
    mailRank('kingdomCampAward', campRank, '最强王国已经落幕，我国名列第{0}，论功行赏。', office);
  }

  game.onNewDay(payRanks);
  onNationInfo(game, () => running() && tellInfo());
  onDeed(game, ({ kind }) => kind === KINGDOM_STAGES[running() - 1]?.deed && tellStage(running()));
  game.on(C_STRONGEST_KINGDOM_INFO, tellInfo);
  game.on(C_STRONGEST_KINGDOM_CAMP_RANK, () => game.send(M_STRONGEST_KINGDOM_CAMP_RANK, { campRankList: campRanks() }));
  game.on(C_STRONGEST_KINGDOM_RANK, () => game.send(M_STRONGEST_KINGDOM_RANK, rankingOver(STAGES)));
  game.on(C_STRONGEST_KINGDOM_STAGE_RANK, ({ stageId }) =>
    game.send(M_STRONGEST_KINGDOM_STAGE_RANK, rankingOver(STAGES.filter((stage) => stage === stageId.value))),
  );
  game.on(C_STRONGEST_KINGDOM_DRAW, ({ id }) => {
    const { stage, award } = need(GOALS[id]);
    need(running(), TEXT_NOT_RUNNING);
    need(statusOf(id) !== CountryAwardState.CLAIMED, Refused.CLAIMED);
    need(statusOf(id) === CountryAwardState.CLAIMABLE, Refused.NOT_MET);
    game.state(KingdomClaims).ids.add(id);
    addItems(game, amountsOf(award));
    tellStage(stage);
  });
}
