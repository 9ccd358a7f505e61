/*
 * Holds the state of a recruitment queue, drawn from two sources: the client's table gives its
 * price, order size and requirements, and the server's messages give its status, times and
 * soldiers. CampManager parses the table into templates and hands them to a barracks together with
 * the message about it. Writing the status or a time raises an event that carries the queue, so
 * listeners can follow it without polling. The getters derive everything else when they are read.
 */
import { MoneyType } from '#core/money/MoneyType';
import { announceChanges } from '#core/state/announceChanges';
import { GameManager } from '#core/state/GameManager';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { AttVo } from '#hero/att/AttVo';
import { type AttCell, attsOf } from '#hero/att/atts';
import { ScienceId } from '../science/ScienceId';
import { ScienceManager } from '../science/ScienceManager';
import { CampManager } from './CampManager';
import { CampQueueStatus } from './CampQueueStatus';
import type { CampQueueMsgVo } from './messages';

export interface CampQueueRow {
  readonly cost?: readonly AttCell[];
  readonly max_num: number;
  readonly lv: number;
  readonly vip_lv: number;
}

/** A queue in a barracks. It can hold one order. */
export class CampQueueVo extends EventDispatcher {
  static readonly CAMPQUEUE_STATUS_CHANGE = 'CAMPQUEUE_STATUS_CHANGE';
  static readonly TIME_CHANGE = 'TIME_CHANGE';

  id = 0;
  buildId = 0;
  /** The price for unlocking the queue, by `MoneyType`. */
  expandConsume: readonly AttVo[] = [];
  needMainCityLv = 0;
  needVip = 0;
  status: number = CampQueueStatus.LOCK;
  recruitCount = 0;
  startTime = 0;
  endTime = 0;
  /** When the queue's order began to wait. */
  readyTime = 0;
  private orderSize = 0;
  private isSpare = false;

  parseConfig(id: number, row: CampQueueRow): void {
    this.id = id;
    this.expandConsume = attsOf(row.cost);
    this.orderSize = row.max_num;
    this.needMainCityLv = row.lv;
    this.needVip = row.vip_lv;
  }

  copySelf(): CampQueueVo {
    const { id, expandConsume, orderSize, needMainCityLv, needVip, status, recruitCount, startTime, endTime } = this;
    const row = { id, expandConsume, orderSize, needMainCityLv, needVip };
    return Object.assign(new CampQueueVo(), row, { status, recruitCount, startTime, endTime });
  }

  /** Sets the status last. It informs listeners, and they need the new times. */
  parseMsg(message: CampQueueMsgVo, buildId: number): void {
    this.buildId = buildId;
    this.startTime = message.startTime;
    this.endTime = message.endTime;
    this.recruitCount = message.soilderCount;
    this.status = message.status.value;
    this.readyTime = message.readyTime;
  }

  get leftTime(): number {
    // An idle queue with an end time of 0, or an order whose end has passed, gives 0 and not a
    // negative time.
    return Math.max(0, this.endTime - Math.round(GameManager.getInstance().clientTime));
  }

  /** The maximum size of one order. */
  get max_soilder(): number {
    const camp = CampManager.getInstance().getCampInfoVoByBuildId(this.buildId);
    // The barracks' own limit counts once its record has a capacity above 0. Until then the
    // table's size plus the science bonus stands in: 600 from the table and a bonus of 100 give
    // 700.
    if (camp?.maxSoldier) return camp.queueLimit;
    const science = ScienceManager.getInstance().getScienceInfoVoById(ScienceId.CAMP_ITEM_MAX_SOILD);
    return this.orderSize + (science?.getAddAttribute() ?? 0);
  }

  get isExpandCostGold(): boolean {
    // The length is checked first, so an empty price gives false and the first entry is read only
    // if it exists.
    return this.expandConsume.length === 1 && this.expandConsume[0].type === MoneyType.GOLD_COIN_CONFIG;
  }

  get hasOrder(): boolean {
    return this.status === CampQueueStatus.RECRUITING || this.status === CampQueueStatus.READY;
  }

  /** True if the queue is idle, but another idle queue gets the next order. */
  get isFreeTime(): boolean {
    return this.status === CampQueueStatus.UNLOCK && this.isSpare;
  }

  set isFreeTime(value: boolean) {
    // The flag is left as it was while the queue is locked or has an order. The getter checks the
    // status too, so an old flag doesn't show during that time.
    if (this.status === CampQueueStatus.UNLOCK) this.isSpare = value;
  }
}

const announce = (type: string) => (queue: CampQueueVo) => void queue.dispatchEventWith(type, false, queue);

// A new size of the order or a new waiting time raises no event by itself.
announceChanges(CampQueueVo, {
  status: announce(CampQueueVo.CAMPQUEUE_STATUS_CHANGE),
  startTime: announce(CampQueueVo.TIME_CHANGE),
  endTime: announce(CampQueueVo.TIME_CHANGE),
});
