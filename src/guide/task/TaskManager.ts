import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { SysParamManager } from '#core/config/SysParamManager';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import type { PropVo } from '#items/prop/PropVo';
import { cityLevel } from '#maincity/level/cityLevel';
import { progress } from '../functionOpen/progress';
import { SystemOpenManager } from '../functionOpen/SystemOpenManager';
import { DailyTaskVo } from './DailyTaskVo';
import { MainTaskVo } from './MainTaskVo';
import type { M_DAY_TASK_INFO, SideTaskMsgVo } from './messages';
import { propsOf } from './rewards';
import { SideTaskOpenType, type SideTaskRow, SideTaskVo } from './SideTaskVo';

/** The id of the parameter with the level from which an icon replaces the task bar. */
const PARAM_ICON_LEVEL = 384;

/** Sorts tasks that can be claimed to the front, and claimed ones to the end. */
const rankOf = (task: DailyTaskVo) => (task.hasGetReward ? 2 : task.isFinish ? 0 : 1);

/** The player's main task, his daily tasks with their boxes, and his side tasks. */
export class TaskManager extends Manager {
  static readonly DAILY_TASK_RESET = 'DAILY_TASK_RESET';
  static readonly DAILY_TASK_GETREWARD_SUCC = 'DAILY_TASK_GETREWARD_SUCC';
  /** Carries the task's id. */
  static readonly DAILY_TASK_UPDATE = 'DAILY_TASK_UPDATE';

  taskInitComplete = false;
  readonly mainTaskVo = new MainTaskVo();
  private dailyTasks: DailyTaskVo[] = [];
  /** The boxes for liveness. The key is the liveness that a box takes. */
  private readonly boxes = new Map<number, { isTaken: boolean; readonly rewards: PropVo[] }>();
  private sideRows: Readonly<Record<string, SideTaskRow>> = this.kept({});
  /** The side tasks that the server has sent. */
  private readonly sideTasks = new Map<number, SideTaskVo>();

  /** True if the main screen shows the task bar. From a certain level on it shows an icon instead. */
  get hasTaskBar(): boolean {
    const limit = SysParamManager.getInstance().getSysParameter(PARAM_ICON_LEVEL);
    return !limit || cityLevel() < limit;
  }

  /** Whether this is the player's main task. With `needFinished` it also has to be finished. */
  checkHasMainTaskToDo(taskId: number, needFinished = false): boolean {
    const { id, isFinish } = this.mainTaskVo;
    return id === taskId && (isFinish || !needFinished);
  }

  /** Whether the reward of the main task or of a side task can be claimed. */
  checkTaskRedBubble(): boolean {
    return this.mainTaskVo.isFinish || this.shownSideTasks().some(({ isFinish }) => isFinish);
  }

  paraseDailyTaskData({ taskList, rewardList }: M_DAY_TASK_INFO): void {
    this.dailyTasks = taskList.map((record) => new DailyTaskVo(record));
    this.boxes.clear();
    for (const { liveness, hasGet, rewardList: rewards } of rewardList) {
      this.boxes.set(liveness, { isTaken: hasGet.value === 1, rewards: propsOf(rewards) });
    }
    GameDispatcher.send(EventName.DAILY_TASK_BUBBLE_UPDATE);
    this.dispatchEventWith(TaskManager.DAILY_TASK_RESET);
  }

  updateDailyTask(id: number, changes: Partial<Pick<DailyTaskVo, 'count' | 'rewardStatus'>>): void {
    const task = this.getDailyTaskData(id);
    if (!task) return;
    Object.assign(task, changes);
    GameDispatcher.send(EventName.DAILY_TASK_BUBBLE_UPDATE);
    this.dispatchEvent(new LumEvent(TaskManager.DAILY_TASK_UPDATE, id));
  }

  getDailyTaskList(): DailyTaskVo[] {
    return [...this.dailyTasks].sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id);
  }

  getDailyTaskData(id: number): DailyTaskVo | null {
    return this.dailyTasks.find((task) => task.id === id) ?? null;
  }

  /** Today's liveness. Tasks count when their reward has been claimed. */
  get dailyTaskRewardValue(): number {
    return this.dailyTasks.reduce((sum, task) => sum + (task.hasGetReward ? task.reward : 0), 0);
  }

  /** 0, followed by the liveness that each box takes. */
  getDailyTaskLivenessArr(): number[] {
    return [0, ...this.boxes.keys()];
  }

  getDailyTaskReward(threshold: number): PropVo[] {
    return this.boxes.get(threshold)?.rewards ?? [];
  }

  dailyTaskRewardHasGet(threshold: number): boolean {
    return this.boxes.get(threshold)?.isTaken ?? false;
  }

  getDailyTaskRewardNeedValue(threshold: number): number {
    return threshold;
  }

  canOpenBox(threshold: number): boolean {
    const isReached = this.getDailyTaskRewardNeedValue(threshold) <= this.dailyTaskRewardValue;
    return isReached && this.boxes.get(threshold)?.isTaken === false;
  }

  setDailyTaskRewardGetSucc(threshold: number): void {
    const box = this.boxes.get(threshold);
    if (box) box.isTaken = true;
    this.dispatchEvent(new LumEvent(TaskManager.DAILY_TASK_GETREWARD_SUCC, threshold));
  }

  /** If the daily tasks aren't open yet, a red dot would lead to a locked tab. */
  checkDayilyBubble(): boolean {
    if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.DAILY_TASK_ICON)) return false;
    return this.dailyTasks.some((task) => task.canClaim) || [...this.boxes.keys()].some((at) => this.canOpenBox(at));
  }

  parseSideTaskConfigData(table: Readonly<Record<string, SideTaskRow>>): void {
    this.sideRows = table;
  }

  parseSideTasks(records: readonly SideTaskMsgVo[]): void {
    for (const record of records) {
      const row = this.sideRows[record.id];
      if (!row) continue;
      const task = this.sideTasks.get(record.id) ?? new SideTaskVo(record.id, row);
      task.paraseData(record);
      this.sideTasks.set(task.id, task);
    }
  }

  getSideTaskVo(id: number): SideTaskVo | null {
    return this.sideTasks.get(id) ?? null;
  }

  updateSideTaskInfo({ id, count }: SideTaskMsgVo): void {
    const task = this.sideTasks.get(id);
    if (task && task.count !== count) {
      const wasFinished = task.isFinish;
      task.count = count;
      GameDispatcher.send(EventName.SIDE_TASK_UPDATE_SINGLE, task);
      if (task.isFinish && !wasFinished) GameDispatcher.send(EventName.SIDE_TASK_SINGLE_CAN_GET, task);
    }
    GameDispatcher.send(EventName.MAIN_TASK_BUBBLE_UPDATE);
  }

  /**
   * The side tasks to show, sorted by main class. Of each sub class it has the first task that hasn't been claimed.
   * Finished tasks come first.
   */
  getSideTaskShowListNew(): Map<number, SideTaskVo[]> {
    const classes = new Map<number, SideTaskVo[]>();
    for (const task of this.shownSideTasks()) {
      classes.set(task.mainClass, [...(classes.get(task.mainClass) ?? []), task]);
    }
    return classes;
  }

  getSideTaskVoShowListByMainClass(mainClass: number): SideTaskVo[] {
    return this.getSideTaskShowListNew().get(mainClass) ?? [];
  }

  getSideTaskVoByMainClassAndSubClass(mainClass: number, subClass: number): SideTaskVo | null {
    return this.getSideTaskVoShowListByMainClass(mainClass).find((task) => task.subClass === subClass) ?? null;
  }

  private shownSideTasks(): SideTaskVo[] {
    const firsts = new Map<string, SideTaskVo>();
    for (const task of this.sideTasks.values()) {
      const level = task.openType === SideTaskOpenType.MAIN_CITY_LEVEL ? progress.mainBuildingLevel() : cityLevel();
      if (task.hasGetReward || level < task.openValue) continue;
      const chain = `${task.mainClass}/${task.subClass}`;
      if (task.id < (firsts.get(chain)?.id ?? Number.POSITIVE_INFINITY)) firsts.set(chain, task);
    }
    return [...firsts.values()].sort(
      (a, b) => a.mainClass - b.mainClass || b.state - a.state || a.subClass - b.subClass,
    );
  }
}
