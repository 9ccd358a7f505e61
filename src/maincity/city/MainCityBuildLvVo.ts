import { QueueManager } from '#city/queue/QueueManager';
import type { QueueVo } from '#city/queue/QueueVo';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyTypeVo } from '#core/money/MoneyTypeVo';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { announceChanges } from '#core/state/announceChanges';
import { GameManager } from '#core/state/GameManager';
import { fillFrom } from '#core/wire/values';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import type { AttVo } from '#hero/att/AttVo';
import { attsOfMessage } from '#hero/att/atts';
import { cityLevel } from '../level/cityLevel';
import type { MainCityManager } from './MainCityManager';
import type { MainCityBuildLvMsgVo } from './messages';

/** One of the player's buildings. Messages update this object and don't replace it, so views may hold it. */
export class MainCityBuildLvVo extends EventDispatcher {
  /** Sent when the building's upgrade has begun, was sped up or is over. */
  static readonly QUEUE_CHANGE = 'QUEUE_CHANGE';

  buildID = 0;
  /** The queue of the building's upgrade; 0 if none is running. */
  queueID = 0;
  /** The building's level. Changes are also sent on the bus. */
  level = 0;
  maxLv = 0;
  /** The plot on which the building stands; 0 if it has a place of its own. */
  buildPosId = 0;
  specialResSpeedUpEndTime = 0;
  /** What the next level costs and needs, and the seconds that it takes. */
  costArr: readonly MoneyTypeVo[] = [];
  needMainCityLv = 0;
  needCostTime = 0;
  /** 1 if the building is finished and working. */
  status = 0;
  curAddArr: readonly AttVo[] = [];
  nextAddArr: readonly AttVo[] = [];
  freeAddSpeedTime = 0;
  private queue: QueueVo | null = null;

  constructor(private readonly city: MainCityManager) {
    super();
  }

  parseMsg(message: MainCityBuildLvMsgVo): void {
    this.buildID = message.buildId.value;
    this.queueID = message.queueId;
    fillFrom(this, message);
    this.maxLv = message.maxLevel.value;
    this.buildPosId = message.posId.value;
    this.costArr = message.constArr.map(({ type, value }) => new MoneyTypeVo(type.value, value));
    this.curAddArr = attsOfMessage(message.curArr);
    this.nextAddArr = attsOfMessage(message.nextArr);
    GameDispatcher.send(EventName.BUILDING_CHANGE, this);
    const queue = this.queueID > 0 && QueueManager.getInstance().getQueueVo(this.queueID);
    if (queue) this.queueVo = queue;
  }

  get queueVo(): QueueVo | null {
    return this.queue;
  }

  set queueVo(queue: QueueVo | null) {
    this.queue = queue;
    this.dispatchEventWith(MainCityBuildLvVo.QUEUE_CHANGE);
  }

  get isUpgrading(): boolean {
    return this.queueID > 0 && this.queue !== null && this.queue.leftTime > 0;
  }

  /** Whether so little of the upgrade is left that finishing it is free. */
  get isFreeSpeedUp(): boolean {
    return this.isUpgrading && this.queue!.leftTime < this.city.getUpdagreBuildFreeSpeedTime(this.buildID);
  }

  get isSpecialResSpeedUp(): boolean {
    return this.specialResSpeedUpEndTime > GameManager.getInstance().serverSec;
  }

  /** Whether the player has everything that the next level needs. A free build queue isn't checked here. */
  get isMeetUpLv(): boolean {
    const { city, buildID } = this;
    const next = this.level + 1;
    // After a change of money, this runs for all buildings on the screen. Most of them wait for the city's level.
    if (cityLevel() < city.tables.getMainLvlInBuildLvlConfigByIdAndLv(buildID, next)) return false;
    const required = city.getBuildLvInConfigByIdAndLv(buildID, next);
    if (!required?.every(({ buildId, lv }) => city.getBuildingMaxLevel(buildId) >= lv)) return false;
    const costs = city.tables.getCostInBuildLvlConfigByIdAndLv(buildID, next) ?? [];
    return costs.every(({ type, count }) => MoneyUtil.getMoneyCountByType(type) >= count);
  }
}

announceChanges(MainCityBuildLvVo, {
  level: (vo, originalLv) => GameDispatcher.send(EventName.BUILDING_LEVEL_CHANGE, { vo, originalLv }),
});
