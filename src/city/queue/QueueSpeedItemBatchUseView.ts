import { single } from '#engine/base/single';
import { QueueJob } from './QueueJob';
import { SpeedUpBatchView } from './SpeedUpBatchView';

/** The dialog in which the player chooses how many items of one kind he uses on an upgrade or a research. */
export class QueueSpeedItemBatchUseView extends SpeedUpBatchView {
  static getInstance(): QueueSpeedItemBatchUseView {
    return single(QueueSpeedItemBatchUseView);
  }

  show(queueId: number, tid: number): void {
    this.showFor(new QueueJob(queueId), tid);
  }
}
