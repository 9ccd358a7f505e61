/*
 * Supplies what is particular to the overlord pass and translates its messages into calls of
 * `PassManager`, which keeps the state. The configuration sets the goals but sends no event. The
 * info message sets the player's states and tells all views, so an open window doesn't hear of
 * goals that arrive after it.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyType } from '#core/money/MoneyType';
import { UrlManager } from '#core/url/UrlManager';
import type * as wire from './messages';
import type { Pass } from './Pass';
import { PassManager, type PassTask } from './PassManager';
import type { PassGoal, PassStatus } from './PassTrack';

export type OverlordTaskCfgVo = PassTask;
export type OverlordPayCfgVo = PassGoal;
export type OverlordLevelCfgVo = PassGoal;
export type OverlordTaskStatusVo = PassStatus;
export type OverlordPayStatusVo = PassStatus;
export type OverlordLevelStatusVo = PassStatus;

const OVERLORD: Pass = {
  activity: OPERATE_ACTIVITY_TYPE.OVERLORD,
  icon: SystemIconID.OVERLORD,
  coin: MoneyType.OVERLORD_COIN,
  events: {
    tasks: EventName.UPDATE_OVERLORD_VIEW,
    pay: EventName.UPDATE_OVERLORD_PAY_VIEW,
    levels: EventName.UPDATE_OVERLORD_LEVEL_VIEW,
  },
  // A function, so that the dispatcher is fetched when a window starts to listen and not while
  // this module loads.
  coinChange: () => [GameDispatcher.getInstance(), EventName.OVERLORD_COIN_CHANGE],
  windows: { main: 'overlord.OverlordPanel', levels: 'overlord.OverlordLevelPanel', pay: 'overlord.OverlordPayPanel' },
  texts: { rules: 66083, timeLeft: 57022 },
  painting: () => UrlManager.getOverlordBg(),
};
/** Milliseconds by which a new level is shown later, so that the player first sees what has raised it. */
const LEVEL_DELAY = 1000;

export class OverlordManager extends PassManager {
  constructor() {
    super(OVERLORD);
  }

  initOverlordCfg(message: wire.M_OVERLORD_CFG): void {
    this.configure(message.overlordTaskCfgList, message.overlordPayCfgList, message.overlordLevelCfgList);
  }

  initOverlordInfo({ accCount, taskInfoList, payInfoList, levelInfoList }: wire.M_OVERLORD_INFO): void {
    this.begin(accCount, taskInfoList, payInfoList, levelInfoList);
  }

  updateOverlordTaskStatus({ overlordTaskStatusList }: wire.M_UPDATE_OVERLORD_TASK): void {
    this.updateTasks(overlordTaskStatusList);
    // Claimed tasks give coins, so the level display has to be redrawn too. This is sent even if
    // `updateTasks` knew none of the tasks and stayed silent.
    this.tell(EventName.UPDATE_OVERLORD_LEVEL_VIEW);
  }

  updateOverlordPayStatus({ overlordPayStatusList, accCount }: wire.M_UPDATE_OVERLORD_PAY): void {
    // `accCount` replaces the stored total; it isn't added to it.
    this.updatePay(overlordPayStatusList, accCount);
  }

  updateOverlordLevelStatus({ overlordLevelStatusList }: wire.M_UPDATE_OVERLORD_LEVEL): void {
    // Only the event waits. The states change at once, so a window opened within that second
    // already draws them.
    this.updateLevels(overlordLevelStatusList, LEVEL_DELAY);
  }
}
