import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { ProduceManager } from '../produce/ProduceManager';
import { QueueConst } from './QueueConst';
import { AddSpeedType } from './QueueType';
import { noteSpeedUp, speedUpsUnderway } from './underway';

/** The texts for one kind of job, and two values of `NoAlertType` for its questions. */
export interface SpeedUpTerms {
  readonly goldQuestion: number;
  readonly wasteQuestion: number;
  /** The lines in the question about wasted time: the time left, the items' time, and the time that is wasted. */
  readonly wasteTexts: readonly [number, number, number];
  readonly textBatch: number;
  /** Says how much time several items save together. */
  readonly textTotal: number;
  readonly textItemUsed: number;
}

/**
 * A job that takes time on the server, for the windows that can speed it up. All times are in seconds. A job keeps only
 * ids and looks up its record each time, since a reconnection may replace the records.
 */
export abstract class SpeedUpJob {
  /** Tells the job from all others, also when another window shows it. */
  abstract get id(): string;

  abstract get terms(): SpeedUpTerms;

  /** The remaining time; 0 if the job has ended or doesn't exist any more. */
  abstract get left(): number;

  /** The job's whole time, for the progress bar. */
  abstract get total(): number;

  /** How many seconds one of these items saves. */
  abstract effectOf(tid: number): number;

  /** Called when the player has paid for the whole remaining time. */
  abstract closeWindow(): void;

  /** The items to offer for this time, in the order of their rows. */
  protected abstract itemsFor(seconds: number): readonly number[];

  /** `way` is one of `AddSpeedType`; `tid` and `count` are 0 unless items are used. */
  protected abstract send(way: number, tid: number, count: number): void;

  /** Adds the messages with which the server confirms the request. */
  protected abstract confirmed(request: Attempt<unknown>): Attempt<unknown>;

  /** How many of the last seconds can be skipped for free. */
  get free(): number {
    return 0;
  }

  /** How many seconds the unanswered requests for this job will save. */
  get savedSoon(): number {
    return speedUpsUnderway().reduce((sum, { job, seconds }) => sum + (job === this.id ? seconds : 0), 0);
  }

  /** How many seconds have to be saved with items or gold. */
  get toCover(): number {
    return Math.max(0, this.left - this.free);
  }

  get goldPrice(): number {
    return ProduceManager.getInstance().getSpeedGoldCountByTime(this.toCover);
  }

  /** The rows to offer, each represented by an item. */
  get ways(): number[] {
    return [QueueConst.GOLD_COMPLETE_TID, ...this.itemsFor(this.toCover)];
  }

  /** Sends nothing if the job has ended while the player was thinking. */
  request(way: number, tid = 0, count = 0): Attempt<unknown> {
    // Items may be used several times in quick succession, so further taps aren't held back.
    const isItem = way === AddSpeedType.ITEM;
    const begin = isItem ? attemptFreely : attempt;
    const seconds = isItem ? this.effectOf(tid) * count : this.left;
    const request = this.confirmed(begin(() => this.left && this.send(way, tid, count)));
    noteSpeedUp({ job: this.id, seconds, tid, count, request });
    return request;
  }
}
