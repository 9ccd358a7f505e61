import type { Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { ContestRanking, ContestRankVo } from './ranking';

export interface ContestStage {
  readonly stageId: number;
  readonly startTime: number;
  readonly endTime: number;
  /** An award waits in it. */
  readonly flag: boolean;
}

/** What a stage's picture and its captions say. */
export interface StageWords {
  readonly stageName: string;
  readonly name: string;
  readonly stageIcon: string;
  /** How its points are won. */
  readonly how: string;
}

export const isPastStart = ({ startTime }: Pick<ContestStage, 'startTime'>): boolean =>
  startTime <= GameManager.getInstance().clientTime;

const isRunning = (stage: ContestStage): boolean =>
  stage.startTime > 0 && isPastStart(stage) && GameManager.getInstance().clientTime < stage.endTime;

/** A contest that is fought in stages, each with a score, goals and a ranking of its own. */
export abstract class StagedContestManager<Stage extends ContestStage = ContestStage> extends Manager {
  cycle = 0;
  /** The one that runs; 0 for none. */
  stage = 0;
  startTime = 0;
  endTime = 0;
  stageList: readonly Stage[] = [];
  /** Of the whole contest. Null until it has come. */
  ranking: ContestRanking | null = null;
  /** Of the stage that was last asked about. */
  stageRanking: ContestRanking | null = null;
  private gSelectStage = 0;

  /** Says on the bus that another stage has been chosen. */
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

  /** The last in which an award waits; else the one that runs, or the last once all are over. */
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
}
