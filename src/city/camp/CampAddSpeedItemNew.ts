/*
 * Connects a speed-up row to recruitment: its batch window opens for the queue of the row's job.
 */
import { SpeedUpRow } from '../queue/SpeedUpRow';
import type { CampJob } from './CampJob';
import { CampSpeedItemBatchUseView } from './CampSpeedItemBatchUseView';

/** A way to speed up a recruitment. */
export class CampAddSpeedItemNew extends SpeedUpRow<CampJob> {
  protected openBatch(tid: number): void {
    CampSpeedItemBatchUseView.getInstance().show(this.job.queue, tid);
  }
}
