/*
 * Gives the common speed-up logic what it needs to know about a recruitment: the time left, the
 * usable items, and how to send and confirm a request. The job notes the order's start when it is
 * created and compares it later, so it never acts for a following order in the same queue.
 * Requests travel over the bus to CampController.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Attempt } from '#core/wire/Attempt';
import { QueueManager } from '../queue/QueueManager';
import { SpeedUpJob, type SpeedUpTerms } from '../queue/SpeedUpJob';
import { ARMS } from './arms';
import { CampQueueStatus } from './CampQueueStatus';
import type { CampQueueVo } from './CampQueueVo';

const TERMS: SpeedUpTerms = {
  goldQuestion: NoAlertType.CAMP_SOLDIER_GOLD_COMPLETE,
  wasteQuestion: NoAlertType.CAMP_SOLDIER_ITEM_SPEED_UP_TIME_OVERFLOW,
  wasteTexts: [1000328, 1000329, 1000330],
  textBatch: 1000098,
  textTotal: 1000385,
  textItemUsed: 59098,
};

/** The current order in a queue of a barracks. */
export class CampJob extends SpeedUpJob {
  /**
   * Identifies the order. The housekeeper may start another one in the same queue while a question about this one is
   * open.
   */
  private readonly startTime: number;

  constructor(readonly queue: CampQueueVo) {
    super();
    // Copied, because the queue object is updated in place and will carry the next order's start.
    this.startTime = queue.startTime;
  }

  get id(): string {
    // Building and queue alone would give two successive orders the same id.
    return `order ${this.queue.buildId} ${this.queue.id} ${this.startTime}`;
  }

  get terms(): SpeedUpTerms {
    return TERMS;
  }

  get left(): number {
    const { status, startTime, leftTime } = this.queue;
    // Counts as 0 once the order has ended or another one has taken its place, even if that one is
    // running.
    return status === CampQueueStatus.RECRUITING && startTime === this.startTime ? leftTime : 0;
  }

  get total(): number {
    return this.queue.endTime - this.startTime;
  }

  effectOf(tid: number): number {
    return QueueManager.getInstance().getSpeedItemSpeedUpTime(tid);
  }

  closeWindow(): void {
    GameDispatcher.send(EventName.CLOSE_CAMPADDSPEED_VIEW_NEW);
  }

  protected itemsFor(seconds: number): readonly number[] {
    // The kind of troops trained in the building decides which items fit.
    return QueueManager.getInstance().getSpeedUpIds2(ARMS[this.queue.buildId].queueType, seconds);
  }

  protected send(_way: number, TID: number, count: number): void {
    const { buildId, id } = this.queue;
    GameDispatcher.send(EventName.SEND_CAMPQUEUE_ADDSPEED, { buildId, id, TID, count });
  }

  protected confirmed(request: Attempt<unknown>): Attempt<unknown> {
    // Any update of this barracks confirms the request, while those of others are passed over.
    return request.until(EventName.CAMP_DATA_UPDATE, ({ data }) => data === this.queue.buildId);
  }
}
