import { single } from '#engine/base/single';
import { QueueJob } from './QueueJob';
import { SpeedUpBatchView } from './SpeedUpBatchView';

/** Asks how many items of one kind go into an upgrade or a research. */
export class QueueSpeedItemBatchUseView extends SpeedUpBatchView {
  static getInstance(): QueueSpeedItemBatchUseView {
    return single(QueueSpeedItemBatchUseView);
  }

  show(queueId: number, tid: number): void {
    this.showFor(new QueueJob(queueId), tid);
  }
}
