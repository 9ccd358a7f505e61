import { single } from '#engine/base/single';
import { SpeedUpBatchView } from '../queue/SpeedUpBatchView';
import { CampJob } from './CampJob';
import type { CampQueueVo } from './CampQueueVo';

/** The dialog in which the player chooses how many items of one kind he uses on a recruitment. */
export class CampSpeedItemBatchUseView extends SpeedUpBatchView {
  static getInstance(): CampSpeedItemBatchUseView {
    return single(CampSpeedItemBatchUseView);
  }

  show(queue: CampQueueVo, tid: number): void {
    this.showFor(new CampJob(queue), tid);
  }
}
