/*
 * Keeps the player's state in the warriors' pass as the server reports it. `initWarriorsInfo`
 * replaces the whole state, and the other messages then change only claims, tasks or merits. Each
 * of these handlers ends with `tell`, after its changes, so that listeners find the new state.
 * Daily tasks have index 0 and weekly ones 1 in the task lists, the renewal times and the server's
 * flag.
 */
import type { ClaimState } from '#activity/shared/ClaimState';
import { IconDots, showTopIcon } from '#activity/shared/IconDots';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import type { PassStatus } from '../overlordPass/PassTrack';
import { Claimed } from '../pass/LadderManager';
import type { CycleLevel } from '../pass/ladderTables';
import { TableLadderManager } from '../pass/TableLadderManager';
import type { TaskLadder } from '../pass/TaskLadder';
import { rechargeType } from '../recharge/rechargeType';
import * as wire from './messages';

export type WarriorsRewardCfgVo = CycleLevel;
type WarriorsTaskVo = PassStatus;
/** What has been claimed of a level, as the server numbers it. */
type WarriorsRewardStatusVo = Pick<wire.WarriorsRewardStatusSocketVo, 'rewardId' | 'state'>;

const WARRIORS_REWARD: TaskLadder = {
  goods: rechargeType.WARRIORS_SENIOR_AWARD,
  changed: EventName.CHECK_WARRIORS_REWARD_RED_BUBBLE,
  advance: 'warriorsReward.WarriorsRewardAdvancePanel',
  plaque: 'pass_json.pass_plaque_warriors_png',
  texts: {
    points: 1000716,
    about: 1000751,
    advance: 1000717,
    advanced: 7731104,
    tabs: [994214, 1000323, 1000324],
    renewal: [1000523, 1000523],
  },
  sale: { type: ComBuyTimesType.WARRIORS_REWARD, textRisen: 996348 },
};
/**
 * Of the four states only these two say that something was claimed.
 */
const { GOTNORMAL, GOTADVACED } = wire.WARRIORS_REWARRD_BTN_STATE;
/** The server's other states aren't needed, as they follow from the player's points. */
const CLAIMED: Readonly<Record<number, Claimed>> = { [GOTNORMAL]: Claimed.FREE, [GOTADVACED]: Claimed.ALL };

/**
 * Only the progress is taken over; the message's `targetCount` is left out.
 */
const statusOf = ({ taskId, count, state }: wire.WarriorsRewardTaskSocketVo): WarriorsTaskVo => ({
  id: taskId,
  count,
  status: state.value as ClaimState,
});

/** The pass with daily and weekly tasks. Its points are called merits. */
export class WarriorsRewardManager extends TableLadderManager {
  /**
   * Shared with the controller, which calls `repeat` on it when a top icon has been added.
   */
  readonly dotsOnHud = new IconDots();
  private renewals: readonly number[] = [];

  constructor() {
    super(WARRIORS_REWARD);
  }

  /** False until the server has sent the pass. */
  get isThere(): boolean {
    return this.levels.length > 0;
  }

  initWarriorsInfo(info: wire.M_WARRIORS_INFO): void {
    // The server's list decides which rows of the table belong to this cycle: with ids 2 and 3 in
    // the list, row 1 is dropped. The order stays that of the table.
    const ids = new Set(info.warriorsRewardStatusList.map(({ rewardId }) => rewardId));
    this.levels = this.levelTable.filter(({ id }) => ids.has(id));
    this.points = info.meritorious;
    this.isAdvanced = info.advanced.value > 0;
    this.extraId = info.extraRewardId;
    this.renewals = [info.resetTime, info.weeklyTaskResetTime];
    // Without this, claims from an earlier cycle would remain for ids that the new list lacks.
    this.claims.clear();
    for (const status of info.warriorsRewardStatusList) this.setClaim(status);
    this.setTasks(info.warriorsDailyTaskList.map(statusOf), info.warriorsWeeklyTaskList.map(statusOf));
    // `isThere` depends on `levels`, so this must come after they are set.
    if (SystemOpenManager.getInstance().isSystempOpen(SystemIconID.WARRIORS_REWARD))
      showTopIcon(SystemIconID.WARRIORS_REWARD, this.isThere);
    this.tell();
  }

  /**
   * The message has the same two fields as an entry of the status list, so it can be stored the
   * same way.
   */
  warriorsTakeRewardReturn(status: wire.M_WARRIORS_TAKE_REWARD): void {
    this.setClaim(status);
    this.tell();
  }

  warriorsRewardStatusUpdate({ warriorsRewardStatusList }: wire.M_WARRIORS_REWARD_STATUS): void {
    for (const status of warriorsRewardStatusList) this.setClaim(status);
    this.tell();
  }

  warriorsRewardTaskUpdate({ flag, warriorsTaskList }: wire.M_WARRIORS_TASK_UPDATE): void {
    // A flag without a task list changes nothing here, but listeners are told all the same.
    this.tasks[flag.value]?.update(warriorsTaskList.map(statusOf));
    this.tell();
  }

  warriorsRewardMeritoriousUpdate({ meritorious }: wire.M_WARRIORS_MERITORIOUS): void {
    this.points = meritorious;
    this.tell();
  }

  /**
   * Gives 0 before the server has sent the pass, or for a list that has no renewal time.
   */
  renewalOf(list: number): number {
    return this.renewals[list] ?? 0;
  }

  checkRightTopBubble(): void {
    this.dotsOnHud.set(SystemIconID.WARRIORS_REWARD, this.isShowBubble());
  }

  /**
   * States 0 and 1 aren't in `CLAIMED` and become `NOTHING`. That is stored too, so it replaces an
   * earlier claim of the level.
   */
  private setClaim({ rewardId, state }: WarriorsRewardStatusVo): void {
    this.claims.set(rewardId, CLAIMED[state.value] ?? Claimed.NOTHING);
  }
}
