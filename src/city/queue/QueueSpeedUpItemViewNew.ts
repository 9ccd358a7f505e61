import type { QueueJob } from './QueueJob';
import { QueueSpeedItemBatchUseView } from './QueueSpeedItemBatchUseView';
import { SpeedUpRow } from './SpeedUpRow';

/** A way to speed up an upgrade or a research. */
export class QueueSpeedUpItemViewNew extends SpeedUpRow<QueueJob> {
  protected openBatch(tid: number): void {
    QueueSpeedItemBatchUseView.getInstance().show(this.job.queueId, tid);
  }
}
