/*
 * Holds the state of the hero pass and translates the server's records into the form that the
 * shared ladder code works with. One message brings the tables of tasks, levels and awards,
 * another the player's whole progress, and smaller ones change single parts of it. The handlers
 * for progress end with `tell`, after the new values are stored, so that listeners don't read old
 * ones. The good that sells the advanced pass is looked up among the recharge goods when it is
 * asked for.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import type { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PassStatus } from '../overlordPass/PassTrack';
import { Claimed, type Level } from '../pass/LadderManager';
import { type LadderTask, wayOf } from '../pass/ladderTables';
import type { TaskLadder } from '../pass/TaskLadder';
import { TaskLadderManager } from '../pass/TaskLadderManager';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { RechargeManager } from '../recharge/RechargeManager';
import { rechargeType } from '../recharge/rechargeType';
import * as wire from './messages';

export type GodHeroOrderAwardCfgVo = Level;
type GodHeroOrderTaskCfgVo = LadderTask;
type GodHeroOrderTaskVo = PassStatus;

/**
 * What sets this pass apart for the shared ladder code. `advance` must be the name under which the
 * window is registered.
 */
const GOD_HERO_ORDER: TaskLadder = {
  goods: rechargeType.GOD_HERO_ORDER,
  changed: EventName.CHECK_GOD_HERO_ORDER_RED_BUBBLE,
  advance: 'heroOrder.GodHeroOrderAdvancePanel',
  plaque: 'pass_json.pass_plaque_hero_png',
  texts: {
    points: 1020276,
    about: 1020277,
    advance: 1020281,
    advanced: 1020278,
    tabs: [994214, 1000323, 1020275],
    renewal: [1000523, 1020282],
  },
};
/**
 * The server's flags, 0 and 1, also serve as indexes into `tasks`.
 */
const { DAILY_TASK, ORDER_TASK } = wire.GOD_HERO_ORDER_FLAG;

/**
 * Any state other than `Claimed.FREE` becomes `ALL`, even 0. A level without a claim must
 * therefore be missing from the list, not listed with 0.
 */
const claimOf = (state: number): Claimed => (state === Claimed.FREE ? Claimed.FREE : Claimed.ALL);
/**
 * The wire's small integers are objects, so their `value` is taken here and the rest of the code
 * deals in plain numbers.
 */
const taskOf = (task: wire.GodHeroOrderTaskCfgMsgVo): GodHeroOrderTaskCfgVo => ({
  id: task.taskId.value,
  desc: task.des,
  needCount: task.needCount.value,
  awardList: task.awardList,
  way: wayOf(task.funID.value, task.clientStr.value, task.weekGuild.value),
});
const statusOf = ({ taskId, count, state }: wire.GodHeroOrderTaskMsgVo): GodHeroOrderTaskVo => ({
  id: taskId.value,
  count,
  status: state.value as ClaimState,
});

/** The pass for god heroes, which is available while an operator's activity runs. */
export class GodHeroOrderManager extends TaskLadderManager {
  /**
   * Empty until the tables have arrived.
   */
  private extraAwards: readonly ComPropNumVo[] = [];
  /** The `id` or the `innerId` of the good that sells the advanced pass. */
  private payItemId = '';

  constructor() {
    super(GOD_HERO_ORDER);
  }

  /**
   * Replaces the tables as a whole and leaves points, claims and statuses alone. It doesn't call
   * `tell`; the progress message does.
   */
  initGodHeroOrderCfg(message: wire.M_GOD_HERO_ORDER_CFG): void {
    const { dailyTaskList, orderTaskList, awardList, payAwardList, payItemId } = message;
    this.tasks[DAILY_TASK].goals = dailyTaskList.map(taskOf);
    this.tasks[ORDER_TASK].goals = orderTaskList.map(taskOf);
    // Levels are kept in ascending order of `id`, whatever their order in the message: 3, 1, 2
    // becomes 1, 2, 3.
    this.levels = awardList
      .map(({ id, needNum, awardList, seniorAwardList }) => ({
        id: id.value,
        need: needNum,
        awardList,
        seniorAwardList,
      }))
      .sort((a, b) => a.id - b.id);
    this.extraAwards = payAwardList;
    this.payItemId = payItemId;
  }

  initGodHeroOrderInfo(info: wire.M_GOD_HERO_ORDER_INFO): void {
    this.points = info.exp;
    this.isAdvanced = info.advanced.value > 0;
    // The message lists claimed levels only, so old claims have to go first; otherwise a level
    // that it no longer lists would still count as claimed.
    this.claims.clear();
    for (const { awardId, state } of info.awardStatusList) this.claims.set(awardId.value, claimOf(state.value));
    this.tasks[DAILY_TASK].setStatuses(info.dailyTaskList.map(statusOf));
    this.tasks[ORDER_TASK].setStatuses(info.orderTaskList.map(statusOf));
    this.tell();
  }

  /**
   * Sets the claim of this one level and keeps the others.
   */
  godHeroOrderTakeRewardReturn({ awardId, state }: wire.M_GOD_HERO_ORDER_TAKE_AWARD): void {
    this.claims.set(awardId.value, claimOf(state.value));
    this.tell();
  }

  godHeroOrderTaskUpdate({ flag, taskList }: wire.M_GOD_HERO_ORDER_TASK_UPDATE): void {
    // A flag for which there is no task list changes no task, but listeners are told all the same.
    this.tasks[flag.value]?.update(taskList.map(statusOf));
    this.tell();
  }

  godHeroOrderExpUpdate({ exp }: wire.M_GOD_HERO_ORDER_EXP_UPDATE): void {
    this.points = exp;
    this.tell();
  }

  /**
   * Any number above 0 means that the player has the advanced pass.
   */
  godHeroOrderAdvanceUpdate({ advanced }: wire.M_GOD_HERO_ORDER_ADVANCED_UPDATE): void {
    this.isAdvanced = advanced.value > 0;
    this.tell();
  }

  /** If the server names no good, it is the cheapest of its type. */
  override getRechargeInfo(): RechargeInfoVo | null {
    const goods = RechargeManager.getInstance().getRechargeVoByType(rechargeType.GOD_HERO_ORDER) ?? [];
    // `payItemId` may be either kind of id, so both are compared. A `payItemId` that matches no
    // good also leads to the first of the list, and the result is null only if there are no goods
    // of this type.
    return goods.find(({ id, innerId }) => [id, innerId].includes(this.payItemId)) ?? goods[0] ?? null;
  }

  getExtraRewardCfgForNow(): { readonly awardList: readonly ComPropNumVo[] } {
    return { awardList: this.extraAwards };
  }

  /** The daily tasks end at midnight. The others last as long as the pass. */
  renewalOf(list: number): number {
    return list === DAILY_TASK
      ? TimeUtil.getInstance().getZeroTimeToday() + TimeUtil.DAY_SECOND
      : OperateActivityManager.getInstance().getRemainingTimeByType(OPERATE_ACTIVITY_TYPE.GOD_HERO_ORDER);
  }

  /**
   * The pass has its icon among the operator's activities, so their manager is asked to check the
   * dot.
   */
  checkRightTopBubble(): void {
    OperateActivityManager.getInstance().checkActivityIconBubble();
  }
}
