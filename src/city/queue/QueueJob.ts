/*
 * Describes one of the server's queues as a job to speed up: its times, its texts, the ways to
 * shorten it and how a request is sent. Only the id and the kind are kept. The times come from
 * QueueManager at each access, so a job outlives the replacement of its record and reads 0 seconds
 * once the queue is gone. Requests leave as QUEUE_SPEED_UP on the bus, and the manager's events
 * with the same id answer them.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Attempt } from '#core/wire/Attempt';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { QueueConst } from './QueueConst';
import { QueueManager } from './QueueManager';
import { QueueType } from './QueueType';
import type { QueueVo } from './QueueVo';
import { SpeedUpJob, type SpeedUpTerms } from './SpeedUpJob';

const { GOLD_COMPLETE_TID, FREE_SPEED_TID } = QueueConst;
const BUILDING: SpeedUpTerms = {
  goldQuestion: NoAlertType.UPGRADE_BUILD_GOLD_COMPLETE,
  wasteQuestion: NoAlertType.UPGRADE_BUILD_ITEM_SPEED_UP_TIME_OVERFLOW,
  wasteTexts: [1000461, 1000329, 1000330],
  textBatch: 1000242,
  textTotal: 1000460,
  textItemUsed: 1000014,
};
const RESEARCH: SpeedUpTerms = {
  ...BUILDING,
  goldQuestion: NoAlertType.UPGRADE_RESEARCH_GOLD_COMPLETE,
  wasteQuestion: NoAlertType.UPGRADE_RESEARCH_ITEM_SPEED_UP_TIME_OVERFLOW,
  wasteTexts: [1000462, 1000329, 1000330],
};

const queues = () => QueueManager.getInstance();

/** An upgrade, a research or a march. */
export class QueueJob extends SpeedUpJob {
  readonly kind: number;

  constructor(
    readonly queueId: number,
    kind?: number,
  ) {
    super();
    // The kind is settled once, so the texts and items stay the same after the queue has ended. It
    // is 0 if neither the caller nor a record gives one.
    this.kind = kind ?? this.queue?.queueType ?? 0;
  }

  get queue(): QueueVo | null {
    return queues().getQueueVo(this.queueId);
  }

  get isBuilding(): boolean {
    return this.kind === QueueType.BUILD;
  }

  get id(): string {
    return `queue ${this.queueId}`;
  }

  /**
   * Only BUILD is told apart, so a march gets the terms of a research.
   */
  get terms(): SpeedUpTerms {
    return this.isBuilding ? BUILDING : RESEARCH;
  }

  get left(): number {
    return this.queue?.leftTime ?? 0;
  }

  get total(): number {
    const { queue } = this;
    return queue ? queue.constEndTime - queue.startTime : 0;
  }

  override get free(): number {
    const city = MainCityManager.getInstance();
    const building = this.isBuilding ? city.getBuildLvVoByQueueID(this.queueId) : null;
    return building ? city.getUpdagreBuildFreeSpeedTime(building.buildID) : 0;
  }

  override get ways(): number[] {
    if (!this.isBuilding) return super.ways;
    return this.toCover ? [GOLD_COMPLETE_TID, FREE_SPEED_TID, ...this.itemsFor(this.toCover)] : [FREE_SPEED_TID];
  }

  effectOf(tid: number): number {
    return queues().getSpeedItemSpeedUpTime(tid);
  }

  closeWindow(): void {
    GameDispatcher.send(EventName.CLOSE_SPEED_UP_PANEL_NEW);
  }

  /**
   * With items of 60, 300 and 900 seconds and 200 seconds to cover, 60 and 300 are offered, and
   * 900 is left out because 300 is already enough.
   */
  protected itemsFor(seconds: number): readonly number[] {
    return queues().getSpeedUpIds2(this.kind, seconds);
  }

  protected send(addSpeedType: number, propId: number, propCount: number): void {
    GameDispatcher.send(EventName.QUEUE_SPEED_UP, { queueId: this.queueId, propId, propCount, addSpeedType });
  }

  protected confirmed(request: Attempt<unknown>): Attempt<unknown> {
    // Both events below carry a queue record, which the cast relies on. QUEUE_VO_LIST_UPDATE
    // carries none, so it couldn't be matched by id.
    const isOurs = ({ data }: { data: unknown }) => (data as QueueVo).queueId === this.queueId;
    return request.until(queues(), EventName.QUEUE_VO_UPDATE, isOurs).until(queues(), EventName.QUEUE_COMPLETE, isOurs);
  }
}
