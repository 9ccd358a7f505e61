import { SpeedUpRow } from '../queue/SpeedUpRow';
import type { CampJob } from './CampJob';
import { CampSpeedItemBatchUseView } from './CampSpeedItemBatchUseView';

/** One way to shorten an order of soldiers. */
export class CampAddSpeedItemNew extends SpeedUpRow<CampJob> {
  protected openBatch(tid: number): void {
    CampSpeedItemBatchUseView.getInstance().show(this.job.queue, tid);
  }
}
