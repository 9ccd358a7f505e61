/*
 * Opens the window for using many speed-up items at once on the treasure in the making, and does
 * nothing when there is none.
 */
import { SpeedUpBatchView } from '#city/queue/SpeedUpBatchView';
import { single } from '#engine/base/single';
import { TreasureJob } from './TreasureJob';

export class TreasureCompoundSpeedItemBatchUseView extends SpeedUpBatchView {
  static getInstance(): TreasureCompoundSpeedItemBatchUseView {
    return single(TreasureCompoundSpeedItemBatchUseView);
  }

  show(tid: number): void {
    const job = new TreasureJob();
    if (job.record) this.showFor(job, tid);
  }
}
