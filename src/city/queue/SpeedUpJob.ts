import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { ProduceManager } from '../produce/ProduceManager';
import { QueueConst } from './QueueConst';
import { AddSpeedType } from './QueueType';

/** What the player is asked and told about one kind of job: ids of texts, and two of `NoAlertType`. */
export interface SpeedUpTerms {
  readonly goldQuestion: number;
  readonly wasteQuestion: number;
  /** The lines of the question about waste: the time left, the items' time, the waste. */
  readonly wasteTexts: readonly [number, number, number];
  readonly textBatch: number;
  /** What a batch takes off. */
  readonly textTotal: number;
  readonly textItemUsed: number;
}

/**
 * Anything that the server runs against the clock, as the windows see it that speed it up; all times are seconds. A job
 * holds ids and looks its record up, since a reconnection may replace the records.
 */
export abstract class SpeedUpJob {
  abstract get terms(): SpeedUpTerms;

  /** 0 once it has ended or is gone. */
  abstract get left(): number;

  /** What its bar is drawn against. */
  abstract get total(): number;

  /** What one such item takes off. */
  abstract effectOf(tid: number): number;

  /** The player has paid for all the rest. */
  abstract closeWindow(): void;

  /** The items worth offering for so long a time, in the order of their rows. */
  protected abstract itemsFor(seconds: number): readonly number[];

  /** `way` is one of `AddSpeedType`; `tid` and `count` are 0 unless items are used. */
  protected abstract send(way: number, tid: number, count: number): void;

  /** Adds the news by which the server agrees. */
  protected abstract confirmed(request: Attempt<unknown>): Attempt<unknown>;

  /** The end that costs nothing. */
  get free(): number {
    return 0;
  }

  /** What items or gold have to take off. */
  get toCover(): number {
    return Math.max(0, this.left - this.free);
  }

  get goldPrice(): number {
    return ProduceManager.getInstance().getSpeedGoldCountByTime(this.toCover);
  }

  /** The ways to offer, each by its item. */
  get ways(): number[] {
    return [QueueConst.GOLD_COMPLETE_TID, ...this.itemsFor(this.toCover)];
  }

  /** Nothing is sent when the job has ended while the player made up his mind. */
  request(way: number, tid = 0, count = 0): Attempt<unknown> {
    // Items are used one tap after the other.
    const begin = way === AddSpeedType.ITEM ? attemptFreely : attempt;
    return this.confirmed(begin(() => this.left && this.send(way, tid, count)));
  }
}
