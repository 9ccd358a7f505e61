import { GameManager } from '#core/state/GameManager';
import { RaceManager } from './RaceManager';

interface RaceRun {
  readonly rankId: number;
  readonly beginTime: number;
  readonly endTime: number;
}

/** The base for races that have their own number and their own times, apart from those of the hall's entry. */
export abstract class TimedRaceManager extends RaceManager {
  private run: RaceRun = { rankId: 0, beginTime: 0, endTime: 0 };

  getRankId(): number {
    return this.run.rankId;
  }

  getBeginTime(): number {
    return this.run.beginTime;
  }

  getEndTime(): number {
    return this.run.endTime;
  }

  /** Also false until the server has sent the end time. */
  get isOver(): boolean {
    return this.run.endTime > 0 && !this.getSurplusTime();
  }

  /** Seconds until the end; also 0 until the server has sent the end time. */
  getSurplusTime(): number {
    return Math.max(0, this.run.endTime - GameManager.getInstance().serverSec);
  }

  setRun({ rankId, beginTime, endTime }: RaceRun): void {
    this.run = { rankId, beginTime, endTime };
  }
}
