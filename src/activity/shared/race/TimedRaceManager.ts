import { GameManager } from '#core/state/GameManager';
import { RaceManager } from './RaceManager';

interface RaceRun {
  readonly rankId: number;
  readonly beginTime: number;
  readonly endTime: number;
}

/** A race whose messages give it a number and a time of its own, beside those of its entry in the hall. */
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

  /** False also until the server has told the end. */
  get isOver(): boolean {
    return this.run.endTime > 0 && !this.getSurplusTime();
  }

  /** Seconds; 0 also until the server has told the end. */
  getSurplusTime(): number {
    return Math.max(0, this.run.endTime - GameManager.getInstance().serverSec);
  }

  setRun({ rankId, beginTime, endTime }: RaceRun): void {
    this.run = { rankId, beginTime, endTime };
  }
}
