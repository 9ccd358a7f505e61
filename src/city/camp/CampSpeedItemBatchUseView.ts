import { single } from '#engine/base/single';
import { SpeedUpBatchView } from '../queue/SpeedUpBatchView';
import { CampJob } from './CampJob';
import type { CampQueueVo } from './CampQueueVo';

/** Asks how many items of one kind go into an order of soldiers. */
export class CampSpeedItemBatchUseView extends SpeedUpBatchView {
  static getInstance(): CampSpeedItemBatchUseView {
    return single(CampSpeedItemBatchUseView);
  }

  show(queue: CampQueueVo, tid: number): void {
    this.showFor(new CampJob(queue), tid);
  }
}
