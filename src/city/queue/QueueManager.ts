import { EventName } from '#core/bus/EventName';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { QueueMsgVo } from './messages';
import { QueueConst } from './QueueConst';
import { QueueType } from './QueueType';
import { QueueVo } from './QueueVo';

type ItemsByKind = Readonly<Record<number, readonly number[] | undefined>>;

const MARCH_ITEMS = [111005, 111006];
/** The items that a march's window offers, regardless of the time that is left. */
const FIXED_ITEMS: ItemsByKind = {
  [QueueType.MARCH]: MARCH_ITEMS,
  [QueueType.RESEARCH]: [111007, 111008, 111009, 111010],
  [QueueType.BUILD]: [111101, 111102, 111103, 111104],
  [QueueType.RECALL]: [116001, 116002],
  [QueueType.CO_DEFENSE_GO]: MARCH_ITEMS,
  [QueueType.CO_DEFENSE_BACK]: MARCH_ITEMS,
};
/** The items that shorten a job by a number of seconds. */
const TIMED_ITEMS: ItemsByKind = {
  [QueueType.BUILD]: QueueConst.BUILD_SPEED_UP_ITEM,
  [QueueType.RESEARCH]: QueueConst.RESEARCH_SPEED_UP_ITEM,
  [QueueType.CAMP]: QueueConst.CAMP_SPEED_UP_ITEM,
  [QueueType.INFANTRY_CAMP]: QueueConst.CAMP_SPEED_UP_ITEM,
  [QueueType.CAVALRY_CAMP]: QueueConst.CAMP_SPEED_UP_ITEM,
};
const TIMED = new Set(Object.values(TIMED_ITEMS).flat());

/** The player's queues, as the server sends them. */
export class QueueManager extends Manager {
  /** All events that this manager dispatches. */
  static readonly CHANGES = [EventName.QUEUE_VO_LIST_UPDATE, EventName.QUEUE_VO_UPDATE, EventName.QUEUE_COMPLETE];

  private readonly queues = new Map<number, QueueVo>();

  /** Replaces all records. Code that holds a record has to look it up again. */
  updateQueueList(list: readonly QueueMsgVo[]): void {
    this.queues.clear();
    for (const message of list) this.file(message);
    this.dispatchEventWith(EventName.QUEUE_VO_LIST_UPDATE);
  }

  updateQueueVo(message: QueueMsgVo): void {
    this.dispatchEventWith(EventName.QUEUE_VO_UPDATE, false, this.file(message));
  }

  deleteQueue(queueId: number): void {
    const queue = this.queues.get(queueId);
    if (!queue) return;
    this.queues.delete(queueId);
    this.dispatchEventWith(EventName.QUEUE_COMPLETE, false, queue);
  }

  getQueueVo(queueId: number): QueueVo | null {
    return this.queues.get(queueId) ?? null;
  }

  /** Sorted by id. */
  getQueueArrByType(kind: number): QueueVo[] {
    return [...this.queues.values()].filter((queue) => queue.queueType === kind).sort((a, b) => a.queueId - b.queueId);
  }

  getHelpQueueList(kind: number): QueueVo[] {
    return this.getQueueArrByType(kind);
  }

  getQueueCount(kind: number): number {
    return this.getQueueArrByType(kind).length;
  }

  getSpeedUpIds(kind: number): readonly number[] | null {
    return FIXED_ITEMS[kind] ?? null;
  }

  /**
   * The items to offer for a job that still takes this time: all that save less, and the smallest one that is enough on
   * its own.
   */
  getSpeedUpIds2(kind: number, seconds: number): number[] {
    const bag = BagManager.getInstance();
    const items = (TIMED_ITEMS[kind] ?? []).map((tid, place) => ({
      tid,
      place,
      effect: this.getSpeedItemSpeedUpTime(tid),
      owned: Math.sign(bag.getPropCountByTid(tid)),
    }));
    const least = Math.min(...items.map(({ effect }) => effect).filter((effect) => effect >= seconds));
    const enough = items.find(({ effect }) => effect === least);
    return items
      .filter((item) => item.effect < seconds || item === enough)
      .sort((a, b) => b.owned - a.owned || b.effect - a.effect || a.place - b.place)
      .map(({ tid }) => tid);
  }

  /** How many seconds the item saves; 0 for a march's items, which save a part of the time. */
  getSpeedItemSpeedUpTime(tid: number): number {
    return TIMED.has(tid) ? (PropManager.getInstance().getPropConfigData(tid)?.effectParam[0] ?? 0) : 0;
  }

  private file(message: QueueMsgVo): QueueVo {
    const queue = this.queues.get(message.queueId) ?? new QueueVo();
    this.queues.set(message.queueId, queue);
    queue.setData(message);
    return queue;
  }
}
