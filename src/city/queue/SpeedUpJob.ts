import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { ProduceManager } from '../produce/ProduceManager';
import { QueueConst } from './QueueConst';
import { QueueManager } from './QueueManager';
import { AddSpeedType, QueueType, type SpeedUpRequest } from './QueueType';
import type { QueueVo } from './QueueVo';

const { GOLD_COMPLETE_TID, FREE_SPEED_TID } = QueueConst;

/**
 * A queue as the windows see it that speed it up; all times are seconds. It holds only the id, since a reconnection
 * replaces the records.
 */
export class SpeedUpJob {
  readonly kind: number;

  constructor(
    readonly queueId: number,
    kind?: number,
  ) {
    this.kind = kind ?? this.queue?.queueType ?? 0;
  }

  get queue(): QueueVo | null {
    return QueueManager.getInstance().getQueueVo(this.queueId);
  }

  get isBuilding(): boolean {
    return this.kind === QueueType.BUILD;
  }

  get left(): number {
    return this.queue?.leftTime ?? 0;
  }

  /** The end of an upgrade that costs nothing. */
  get free(): number {
    const city = MainCityManager.getInstance();
    const building = this.isBuilding ? city.getBuildLvVoByQueueID(this.queueId) : null;
    return building ? city.getUpdagreBuildFreeSpeedTime(building.buildID) : 0;
  }

  /** What items or gold have to take off. */
  get toCover(): number {
    return Math.max(0, this.left - this.free);
  }

  get goldPrice(): number {
    return ProduceManager.getInstance().getSpeedGoldCountByTime(this.toCover);
  }

  /** The ways to offer, each by its item. */
  get ways(): number[] {
    const { toCover } = this;
    const items = QueueManager.getInstance().getSpeedUpIds2(this.kind, toCover);
    if (!this.isBuilding) return [GOLD_COMPLETE_TID, ...items];
    return toCover ? [GOLD_COMPLETE_TID, FREE_SPEED_TID, ...items] : [FREE_SPEED_TID];
  }

  /** Nothing is sent when the queue has ended while the player made up his mind. */
  request(addSpeedType: number, propId = 0, propCount = 0): Attempt<unknown> {
    const { queueId } = this;
    const queues = QueueManager.getInstance();
    const request: SpeedUpRequest = { queueId, propId, propCount, addSpeedType };
    const isOurs = ({ data }: { data: unknown }) => (data as QueueVo).queueId === queueId;
    // Items are used one tap after the other.
    const begin = addSpeedType === AddSpeedType.ITEM ? attemptFreely : attempt;
    return begin(() => this.left && GameDispatcher.send(EventName.QUEUE_SPEED_UP, request))
      .until(queues, EventName.QUEUE_VO_UPDATE, isOurs)
      .until(queues, EventName.QUEUE_COMPLETE, isOurs);
  }
}
