import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import { ClaimState } from '#activity/shared/ClaimState';
import { IconDots } from '#activity/shared/IconDots';
import type { Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Manager } from '#core/state/Manager';
import { Clock } from '#engine/time/Clock';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { Pass } from './Pass';
import { type PassGoal, type PassStatus, PassTrack } from './PassTrack';
import type { PassGoalMsgVo, PassGoalStatusMsgVo, PassTaskMsgVo, PassTaskStatusMsgVo } from './passMessages';

export interface PassTask extends PassGoal {
  readonly day: number;
  readonly type: number;
  readonly condition: number;
  readonly weekId: number;
  readonly jumpId: number;
  readonly subPage: number;
}

const taskOf = (record: PassTaskMsgVo): PassTask => ({
  id: record.taskId.value,
  day: record.day.value,
  type: record.type.value,
  condition: record.condition,
  needCount: record.needCount.value,
  desc: record.desc,
  jumpId: record.jumpId.value,
  subPage: record.subPage.value,
  weekId: record.weekId.value,
  awardList: record.awardList,
});
const goalOf = ({ id, needCount, desc, awardList }: PassGoalMsgVo): PassGoal => ({
  id: id.value,
  needCount,
  desc,
  awardList,
});
const taskStatusOf = ({ taskId, status, count }: PassTaskStatusMsgVo): PassStatus => ({
  id: taskId.value,
  status: status.value as ClaimState,
  count,
});
const statusOf = ({ id, status }: PassGoalStatusMsgVo): PassStatus => ({
  id: id.value,
  status: status.value as ClaimState,
});

/**
 * The base for timed passes. Daily tasks give coins, coins raise the pass's level, and there are rewards for levels and
 * for payments.
 */
export abstract class PassManager extends Manager {
  readonly tasks = new PassTrack<PassTask>();
  readonly payTiers = new PassTrack();
  readonly levels = new PassTrack();
  /** How much the player has paid while the pass runs. */
  accPay = 0;
  private readonly dots = new IconDots();

  constructor(readonly pass: Pass) {
    super();
  }

  checkCanShow(): boolean {
    const { activity, icon } = this.pass;
    return (
      OperateActivityManager.getInstance().isCanShowActivityByType(activity) &&
      SystemOpenManager.getInstance().isSystempOpen(icon)
    );
  }

  /** In the server's seconds. */
  get endTime(): number {
    return OperateActivityManager.getInstance().getRemainingTimeByType(this.pass.activity);
  }

  /** How many of the pass's coins the player has. */
  get coins(): number {
    return MoneyUtil.getMoneyCountByType(this.pass.coin);
  }

  getTaskCfgToday(): PassTask[] {
    const today = OperateActivityManager.getInstance().getActivityCurDayByType(this.pass.activity) + 1;
    return this.tasks.inOrder.filter(({ day }) => day === today);
  }

  getPayCfg(): PassGoal[] {
    return this.payTiers.inOrder;
  }

  getLevelCfg(): PassGoal[] {
    return this.levels.inOrder;
  }

  /** The payment reward to show: the next one to claim or to reach, or the highest if all are claimed. */
  getDisplayPayItemCfg(): PassGoal | null {
    const tiers = this.getPayCfg();
    const isLeft = tiers.length > 0 && !this.payTiers.is(tiers[0].id, ClaimState.TAKEN);
    return tiers[isLeft ? 0 : tiers.length - 1] ?? null;
  }

  /** The next level that the player hasn't reached; the highest if he has reached all. */
  getDisplayLevelCfgVo(): PassGoal | null {
    const { coins, levels } = this;
    const rising = [...levels.goals].sort((a, b) => a.needCount - b.needCount);
    const isAhead = ({ id, needCount }: PassGoal) => needCount > coins && !levels.is(id, ClaimState.TAKEN);
    return rising.find(isAhead) ?? rising[rising.length - 1] ?? null;
  }

  getDisplayProgressTarget(): number {
    return this.getDisplayLevelCfgVo()?.needCount ?? 0;
  }

  hasLevelRewardGet(): boolean {
    return this.levels.hasReward;
  }

  checkRedbubbleRedBubble(): void {
    const hasTask = this.getTaskCfgToday().some(({ id }) => this.tasks.is(id, ClaimState.READY));
    const hasReward = hasTask || this.payTiers.hasReward || this.levels.hasReward;
    this.dots.set(this.pass.icon, hasReward && this.checkCanShow());
  }

  /** Call this when the icon has appeared, which may be long after its red dot was set. */
  repeatDot(): void {
    this.checkRedbubbleRedBubble();
    this.dots.repeat(this.pass.icon);
  }

  /** Also called on a new day. The server sends that day's tasks before it begins. */
  tellTasks(): void {
    this.tell(this.pass.events.tasks);
  }

  protected configure(
    tasks: readonly PassTaskMsgVo[],
    payTiers: readonly PassGoalMsgVo[],
    levels: readonly PassGoalMsgVo[],
  ): void {
    this.tasks.goals = tasks.map(taskOf);
    this.payTiers.goals = payTiers.map(goalOf);
    this.levels.goals = levels.map(goalOf);
  }

  protected begin(
    accPay: number,
    tasks: readonly PassTaskStatusMsgVo[],
    payTiers: readonly PassGoalStatusMsgVo[],
    levels: readonly PassGoalStatusMsgVo[],
  ): void {
    const { events } = this.pass;
    this.tasks.setStatuses(tasks.map(taskStatusOf));
    this.payTiers.setStatuses(payTiers.map(statusOf));
    this.levels.setStatuses(levels.map(statusOf));
    this.accPay = accPay;
    this.tell(events.tasks, events.pay, events.levels);
  }

  protected updateTasks(news: readonly PassTaskStatusMsgVo[]): void {
    if (this.tasks.update(news.map(taskStatusOf))) this.tell(this.pass.events.tasks);
  }

  protected updatePay(news: readonly PassGoalStatusMsgVo[], accPay: number): void {
    this.payTiers.update(news.map(statusOf));
    this.accPay = accPay;
    this.tell(this.pass.events.pay);
  }

  /** `delay` are milliseconds by which the views hear of the change later. */
  protected updateLevels(news: readonly PassGoalStatusMsgVo[], delay = 0): void {
    const { levels } = this.pass.events;
    this.levels.update(news.map(statusOf));
    if (delay) Clock.getInstance().setTimeout(() => this.tell(levels), this, delay);
    else this.tell(levels);
  }

  protected tell(...events: readonly Signal[]): void {
    for (const event of events) GameDispatcher.send(event);
    this.checkRedbubbleRedBubble();
  }
}
