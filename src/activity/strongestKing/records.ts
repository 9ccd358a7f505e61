import { ContestRankVo } from '#social/chart/ContestRankVo';
import type { PropLike } from '#ui/item/PropRow';
import { type ContestStage, isPastStart } from '../contest/StagedContestManager';
import { ClaimState } from '../shared/ClaimState';
import type { StrongestKingPrivateGoalMsgVo, StrongestKingStageInfoMsgVo } from './messages';

export class StrongestKingRankVo extends ContestRankVo {}

export class StrongestKingPrivateGoalVo {
  readonly id: number;
  /** A `ClaimState`. */
  status: number;

  constructor({ id, status }: StrongestKingPrivateGoalMsgVo) {
    this.id = id;
    this.status = status.value;
  }
}

export class StrongestKingStageInfoVo implements ContestStage {
  readonly stageId: number;
  readonly startTime: number;
  readonly endTime: number;
  readonly privateGoalList: readonly StrongestKingPrivateGoalVo[];
  privateScore: number;

  constructor({ stageId, startTime, endTime, privateScore, privateGoalList }: StrongestKingStageInfoMsgVo) {
    this.stageId = stageId;
    this.startTime = startTime;
    this.endTime = endTime;
    this.privateScore = Number(privateScore.toString());
    this.privateGoalList = privateGoalList.map((goal) => new StrongestKingPrivateGoalVo(goal));
  }

  get flag(): boolean {
    return isPastStart(this) && this.privateGoalList.some(({ status }) => status === ClaimState.READY);
  }
}

/** The awards for a range of places, in one stage or in the whole cycle. */
export class StrongestKingRankAwardVo {
  id = 0;
  cycle = 0;
  /** 0 if the row is for the whole cycle. */
  stage = 0;
  rank = '';
  startRank = 0;
  endRank = 0;
  props: readonly PropLike[] = [];
}

export class StrongestKingConfigVo {
  cycle = 0;
  stage = 0;
  stageName = '';
  name = '';
  stageIcon = '';
  /** How the stage's points are earned. */
  how = '';
  /** A `HandlerType`: the jump to the place where the points are earned; 0 for none. */
  funID = 0;
  /** The jump's parameters, separated by commas. */
  clientStr = '';
}

export class StrongestKingPrivateAwardConfigVo {
  id = 0;
  cycle = 0;
  stage = 0;
  score = 0;
  award: readonly PropLike[] = [];
}
