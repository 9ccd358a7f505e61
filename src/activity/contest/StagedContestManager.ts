import type { Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { ContestRanking, ContestRankVo } from '#social/chart/ContestRankVo';
import { tellAgain } from './tellAgain';

export interface ContestStage {
  readonly stageId: number;
  readonly startTime: number;
  readonly endTime: number;
  /** Whether an award of this stage can be claimed. */
  readonly flag: boolean;
}

/** The picture and the captions of a stage. */
export interface StageWords {
  readonly stageName: string;
  readonly name: string;
  readonly stageIcon: string;
  /** How the stage's points are earned. */
  readonly how: string;
}

export const isPastStart = ({ startTime }: Pick<ContestStage, 'startTime'>): boolean =>
  startTime <= GameManager.getInstance().clientTime;

const isRunning = (stage: ContestStage): boolean =>
  stage.startTime > 0 && isPastStart(stage) && GameManager.getInstance().clientTime < stage.endTime;

/** A contest that is fought in stages, each with a score, goals and a ranking of its own. */
export abstract class StagedContestManager<Stage extends ContestStage = ContestStage> extends Manager {
  cycle = 0;
  /** The stage that is running; 0 for none. */
  stage = 0;
  startTime = 0;
  endTime = 0;
  stageList: readonly Stage[] = [];
  /** The ranking of the whole contest; null until the server has sent it. */
  ranking: ContestRanking | null = null;
  /** The ranking of the stage that was asked for last. */
  stageRanking: ContestRanking | null = null;
  private gSelectStage = 0;

  /** The event that tells of another chosen stage. */
  protected abstract get selectEvent(): Signal;

  abstract wordsOf(stageId: number): StageWords | null;

  get selectStage(): number {
    return this.gSelectStage;
  }

  set selectStage(stageId: number) {
    this.gSelectStage = stageId;
    GameDispatcher.send(this.selectEvent);
  }

  get isActvityOpen(): boolean {
    const now = GameManager.getInstance().clientTime;
    return this.startTime > 0 && this.startTime <= now && now < this.endTime;
  }

  get maxStageId(): number {
    return this.stageList[this.stageList.length - 1]?.stageId ?? 0;
  }

  get lastStageEndTime(): number {
    return this.stageList[this.stageList.length - 1]?.endTime ?? 0;
  }

  get rankList(): readonly ContestRankVo[] {
    return this.ranking?.list ?? [];
  }

  get myRankVo(): ContestRankVo | null {
    return this.ranking?.own ?? null;
  }

  get stageRankList(): readonly ContestRankVo[] {
    return this.stageRanking?.list ?? [];
  }

  get myStageRankVo(): ContestRankVo | null {
    return this.stageRanking?.own ?? null;
  }

  /**
   * The last stage with an award to claim. If no stage has one, it is the running stage, or the last one after the
   * contest.
   */
  get stageToShow(): Stage | null {
    const flagged = this.stageList.filter(({ flag }) => flag).pop();
    return flagged ?? this.stageOfNow;
  }

  getStageInfoVo(stageId: number): Stage | null {
    return this.stageList.find((stage) => stage.stageId === stageId) ?? null;
  }

  protected get stageOfNow(): Stage | null {
    const { stageList } = this;
    const isOver = GameManager.getInstance().clientTime >= this.lastStageEndTime;
    return stageList.find(isRunning) ?? stageList[isOver ? stageList.length - 1 : 0] ?? null;
  }

  protected setStages(stages: readonly Stage[]): void {
    this.stageList = [...stages].sort((a, b) => a.stageId - b.stageId);
  }

  /**
   * Calls `tell`, which updates the views. If the contest or a stage is about to begin or end, `tell` is called again
   * then.
   */
  protected announce(tell: () => void): void {
    const stages = this.stageList.flatMap(({ startTime, endTime }) => [startTime, endTime]);
    tell();
    tellAgain(tell, [this.startTime, this.endTime, ...stages]);
  }
}
