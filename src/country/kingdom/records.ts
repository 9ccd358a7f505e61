import { isPastStart } from '#activity/contest/StagedContestManager';
import type { Int64 } from '#core/wire/Int64';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { ContestRankVo } from '#social/chart/ContestRankVo';
import type { Cost } from '#ui/cost/price';
import { CountryAwardState } from '../nation/constants';
import type {
  StrongestKingdomCampRankMsgVo,
  StrongestKingdomPrivateGoalMsgVo,
  StrongestKingdomStageInfoMsgVo,
} from './messages';

/** Translates the server's number of a camp into the client's, which flags, names and colours use. */
const CLIENT_CAMPS = [0, 1, 3, 2];

class AwardRow {
  award: readonly AmountCell[] = [];

  get props(): Cost[] {
    return amountsOf(this.award);
  }
}

export class StrongestKingdomRankAwardVo extends AwardRow {
  cycle = 0;
  /** The office for which a nation's award is given; 0 for players' awards. */
  type = 0;
  rank = '';
  startRank = 0;
  endRank = 0;
}

export class StrongestKingdomGoalCfgVo extends AwardRow {
  stage = 0;
  /** One of `TargetKind`. */
  target = 0;
  score = 0;
}

export class StrongestKingdomConfigVo {
  cycle = 0;
  stage = 0;
  stage_name = '';
  name = '';
  stage_icon = '';
  /** A `HandlerType`: the jump to the place where the stage's points are earned. */
  funID = 0;
  /** How the points are earned. */
  client_str = '';
}

export interface KingdomGoal {
  readonly id: number;
  readonly stageId: number;
  status: number;
}

/** The score and the goals of a stage, either the player's own or those of his nation. */
export interface KingdomTrack {
  score: number;
  readonly goals: readonly KingdomGoal[];
}

export class StrongestKingdomStageInfoVo {
  readonly stageId: number;
  readonly startTime: number;
  readonly endTime: number;
  readonly own: KingdomTrack;
  readonly camp: KingdomTrack;

  constructor(stage: StrongestKingdomStageInfoMsgVo) {
    const { stageId } = stage;
    const trackOf = (score: Int64, goals: readonly StrongestKingdomPrivateGoalMsgVo[]) => ({
      score: Number(score.toString()),
      goals: goals.map(({ id, status }) => ({ id, stageId, status: status.value })),
    });
    this.stageId = stageId;
    this.startTime = stage.startTime;
    this.endTime = stage.endTime;
    this.own = trackOf(stage.privateScore, stage.privateGoalList);
    this.camp = trackOf(stage.campScore, stage.campGoalList);
  }

  get flag(): boolean {
    return isPastStart(this) && (hasAward(this.own) || hasAward(this.camp));
  }
}

export const hasAward = (track?: KingdomTrack): boolean =>
  !!track?.goals.some(({ status }) => status === CountryAwardState.CLAIMABLE);

export class StrongestKingdomCampRankVo {
  readonly rank: number;
  readonly camp: number;
  readonly score: number;

  constructor({ rank, camp, score }: StrongestKingdomCampRankMsgVo) {
    this.rank = rank.value;
    this.camp = camp.value;
    this.score = Number(score.toString());
  }

  get clientCamp(): number {
    return CLIENT_CAMPS[this.camp] ?? 0;
  }
}

export class StrongestKingdomRankVo extends ContestRankVo {}
