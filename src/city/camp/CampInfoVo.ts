/*
 * Keeps what the server last said about a barracks. setData takes an entry of the whole list and
 * may add queues, while updateBy22018 only changes queues that are already there. Both go through
 * copy for the plain values, and changes of two of these are announced on the bus. Queue objects
 * stay the same across updates, so rows and jobs can hold on to them.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { announceChanges } from '#core/state/announceChanges';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { CampQueueStatus } from './CampQueueStatus';
import type { CampQueueVo } from './CampQueueVo';
import { type CampInfoMsgVo, type M_RECRUIT_UPDATE, MILLIONTHS } from './messages';

/** A barracks with its soldiers and queues. */
export class CampInfoVo extends EventDispatcher {
  static readonly CAMP_INFO_CHANGE = 'CAMP_INFO_CHANGE';

  buildId = 0;
  level = 0;
  currentSoldier = 0;
  maxSoldier = 0;
  /** The maximum size of one order. */
  queueLimit = 0;
  soldierLv = 0;
  isSpecialResSpeedUp = 0;
  /** How many seconds it takes to recruit a soldier. */
  recruitTime = 0;
  /** The factor by which the price of soldiers is multiplied. */
  recruitCost = 0;
  /** Sorted by id. */
  readonly campQueueArr: CampQueueVo[] = [];
  /**
   * The queues of campQueueArr by their id. Both must hold the same objects.
   */
  readonly campQueueDic = new Map<number, CampQueueVo>();

  get isRecruiting(): boolean {
    return this.campQueueArr.some(({ status }) => status === CampQueueStatus.RECRUITING);
  }

  /** Returns false if the client's table lacks one of the queues. Such queues are left out. */
  setData(message: CampInfoMsgVo, templates: ReadonlyMap<number, CampQueueVo>): boolean {
    // Set before copy, so that an announcement caused by it carries the right building.
    this.buildId = message.buildId.value;
    this.copy(message);
    for (const entry of message.queueArr) {
      const id = entry.id.value;
      // A known queue is updated in place. A new one starts as a copy, so that the shared template
      // stays unchanged.
      const queue = this.campQueueDic.get(id) ?? templates.get(id)?.copySelf();
      if (!queue) continue;
      queue.parseMsg(entry, this.buildId);
      // This test must come before the entry in the map, or a new queue would never reach the
      // array.
      if (!this.campQueueDic.has(id)) this.campQueueArr.push(queue);
      this.campQueueDic.set(id, queue);
    }
    this.campQueueArr.sort(this.sortByid);
    // After the loop, only queues without a template are missing. A message without queues gives
    // true.
    return message.queueArr.every(({ id }) => this.campQueueDic.has(id.value));
  }

  updateBy22018(message: M_RECRUIT_UPDATE): void {
    this.copy(message);
    for (const entry of message.queueArr) {
      const queue = this.campQueueDic.get(entry.id.value);
      // A queue that isn't known is only logged here, as this message comes without templates to
      // build one from.
      if (queue) queue.parseMsg(entry, this.buildId);
      else console.debug(`barracks ${this.buildId} has no queue ${entry.id.value}`);
    }
  }

  sortByid(a: CampQueueVo, b: CampQueueVo): number {
    return a.id - b.id;
  }

  private copy(message: CampInfoMsgVo): void {
    this.level = message.level.value;
    this.currentSoldier = message.currentSoilder;
    this.maxSoldier = message.totalSoilder;
    this.queueLimit = message.queueLimit;
    this.soldierLv = message.soldierLv.value;
    this.isSpecialResSpeedUp = message.isSpecialResSpeedUp.value;
    // The server sends time and price factor multiplied by MILLIONTHS, so both are divided before
    // anyone calculates with them.
    this.recruitTime = message.recruitTime / MILLIONTHS;
    this.recruitCost = message.recruitCost / MILLIONTHS;
  }
}

// The named fields send an event when they change. The first lets open forms cut their size to the
// new limit.
announceChanges(CampInfoVo, {
  queueLimit: () => GameDispatcher.send(EventName.CAMP_QUEUE_LIMIT_CHANGE),
  isSpecialResSpeedUp: ({ buildId }) =>
    GameDispatcher.send(EventName.UPDATE_RECRUIT_SPECIAL_RESOURCE_SPEED_UP, buildId),
});
