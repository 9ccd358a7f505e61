import type { ClaimState } from '#activity/shared/ClaimState';
import { IconDots } from '#activity/shared/IconDots';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { MergeSeasonManager } from '#country/season/MergeSeasonManager';
import { RoleManager } from '#player/role/RoleManager';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import type { PassStatus } from '../overlordPass/PassTrack';
import type { Claimed } from '../pass/LadderManager';
import type { CycleLevel, LadderTask } from '../pass/ladderTables';
import { TableLadderManager } from '../pass/TableLadderManager';
import type { TaskLadder } from '../pass/TaskLadder';
import { rechargeType } from '../recharge/rechargeType';
import type * as wire from './messages';

export type SeasonAwardCfgVo = CycleLevel;
export type SeasonTaskCfgVo = LadderTask;
type SeasonTaskVo = PassStatus;

const SEASON_ORDER: TaskLadder = {
  goods: rechargeType.SEASON_OREDER,
  changed: EventName.UPDATE_SEASON_ORDER_TASK,
  advance: 'seasonOrder.SeasonOrderAdvancePanel',
  plaque: 'pass_json.pass_plaque_season_png',
  texts: {
    points: 996108,
    about: 996109,
    advance: 1000717,
    advanced: 7731104,
    tabs: [994214, 1000324, 996111],
    renewal: [1000523, 0],
  },
  sale: { type: ComBuyTimesType.SEASON_ORDER, textRisen: 996340 },
};
/** The tasks of the week come first. */
export const SeasonTasks = { WEEKLY: 0, SEASON: 1 } as const;
const PARAM_DAYS = 847;
const WEEK = 7 * TimeUtil.DAY_SECOND;

const statusOf = ({ id, count, state }: wire.SeasonTaskMsgVo): SeasonTaskVo => ({
  id: id.value,
  count,
  status: state.value as ClaimState,
});

/** The pass for the season of merged servers. Its points are the player's feats. */
export class SeasonOrderManager extends TableLadderManager {
  readonly dotsOnHud = new IconDots();

  constructor() {
    super(SEASON_ORDER);
  }

  /** The `SystemIconID` of this season's pass; 0 if the season isn't known yet. */
  get icon(): number {
    const { season } = MergeSeasonManager.getInstance();
    return season && SystemIconID.SEASON_ORDER_1 + season - 1;
  }

  /** In the server's seconds. */
  get endTime(): number {
    return MergeSeasonManager.getInstance().startTime + param(PARAM_DAYS) * TimeUtil.DAY_SECOND;
  }

  /** One second longer than `endTime`, because the icon also stays until that second is over. */
  get secondsLeft(): number {
    return this.endTime + 1 - GameManager.getInstance().serverSec;
  }

  seasonOrderInfo({ isBuy, cycle, seasonTaskList, weekTaskList, drawList }: wire.M_SEASON_ORDER_INFO): void {
    this.isAdvanced = isBuy.value > 0;
    this.extraId = cycle.value;
    this.levels = this.levelTable.filter((level) => level.cycle === cycle.value);
    this.claims.clear();
    for (const { type, value } of drawList) this.claims.set(type, value as Claimed);
    this.setTasks(weekTaskList.map(statusOf), seasonTaskList.map(statusOf));
    this.updateFeats();
  }

  seasonStageUpdate({ stageAwardList }: wire.M_SEASON_ORDER_STAGE_UPDATE): void {
    for (const { type, value } of stageAwardList) if (this.claims.has(type)) this.claims.set(type, value as Claimed);
    this.tell();
  }

  seasonTaskUpdate({ taskUpdateList, weeklyTaskUpdateList }: wire.M_SEASON_ORDER_TASK_UPDATE): void {
    this.tasks[SeasonTasks.SEASON].update(taskUpdateList.map(statusOf));
    this.tasks[SeasonTasks.WEEKLY].update(weeklyTaskUpdateList.map(statusOf));
    this.tell();
  }

  updateFeats(): void {
    this.points = RoleManager.selfPlayerVo.seasonFeats;
    this.tell();
  }

  /**
   * Seconds until the weekly tasks are renewed. The weeks are counted from the season's start. 0 when the pass has
   * ended.
   */
  getRefreshTime(): number {
    const now = GameManager.getInstance().serverSec;
    if (now >= this.endTime) return 0;
    const passed = now - MergeSeasonManager.getInstance().startTime;
    return Math.max(1, Math.ceil(passed / WEEK)) * WEEK - passed;
  }

  renewalOf(list: number): number {
    const now = GameManager.getInstance().serverSec;
    if (list !== SeasonTasks.WEEKLY || now >= this.endTime) return 0;
    // `getRefreshTime` is 0 in the very second of a renewal. The next renewal is a week later.
    return now + (this.getRefreshTime() || WEEK);
  }

  checkRightTopBubble(): void {
    if (this.icon) this.dotsOnHud.set(this.icon, this.isShowBubble());
  }
}
