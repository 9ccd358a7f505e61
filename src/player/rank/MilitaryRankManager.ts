/*
 * Holds the ranks, their tasks and the state of the daily salary, and tells what can be claimed.
 * Two sources meet here: parseData fills the table by rank, and MilitaryRankController passes in
 * what the server sends. The tasks getter joins both by task type, and the checks for rewards and
 * promotion build on it. New state is stored before the events go out, so that listeners already
 * read the new values.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '../role/RoleManager';
import { type MilitaryRankCfgVo, type MilitaryTaskMsgVo, MilitaryTaskType } from './messages';
import type { MilitaryRankRow } from './rankRecords';
import { type MilitaryPerTaskCfgVo, MilitaryRankCfgMsgVo, MilitaryRankPicCfgVo } from './rankRecords';

export class MilitaryRankManager extends Manager {
  /** The rank that is shown in the windows. */
  selectLvl = 0;
  maxMilitaryRankLvl = 0;
  readonly militaryRankCfgDic = new Map<number, MilitaryRankCfgMsgVo>();
  readonly picCfgDic = this.kept(new Map<number, MilitaryRankPicCfgVo>());
  private taskList: readonly MilitaryTaskMsgVo[] = [];
  private salaryState = 0;

  parseData(table: Readonly<Record<string, MilitaryRankRow>>): void {
    this.picCfgDic.clear();
    // Object keys are strings, so "7" has to become 7; a lookup by number would not find it
    // otherwise.
    for (const [level, row] of Object.entries(table)) this.picCfgDic.set(Number(level), new MilitaryRankPicCfgVo(row));
  }

  initCfgData(list: readonly MilitaryRankCfgVo[]): void {
    this.militaryRankCfgDic.clear();
    for (const rank of list.map((entry) => new MilitaryRankCfgMsgVo(entry))) {
      this.militaryRankCfgDic.set(rank.lvl, rank);
      // The last entry sets the maximum, so the list has to end with the highest rank. An empty
      // list leaves the former maximum in place.
      this.maxMilitaryRankLvl = rank.lvl;
    }
  }

  getMilitaryRankByLvl(level: number): MilitaryRankCfgMsgVo | null {
    const rank = this.militaryRankCfgDic.get(level);
    // Callers have to handle null, which they get for any level as long as the list of ranks has
    // not come.
    if (!rank) console.log('获取不到对应等级军衔配置');
    return rank ?? null;
  }

  getCfgVoByLv(level: number): MilitaryRankPicCfgVo | null {
    return this.picCfgDic.get(level) ?? null;
  }

  /** 0 if today's salary can be claimed. */
  get awardState(): number {
    return this.salaryState;
  }

  set awardState(value: number) {
    // Has to be worked out before the field is overwritten. A repeated 1 does not count, so one
    // claim is not reported twice.
    const isTakenNow = this.salaryState === 0 && value === 1;
    this.salaryState = value;
    if (isTakenNow) GameDispatcher.send(EventName.MILITARYRANK_AWARD_GET_SUCCESS);
    GameDispatcher.send(EventName.MILITARYRANK_AWARD_STATE_UPDATE);
    GameDispatcher.send(EventName.UPDATE_MILITARYRANK_RED);
  }

  /** The tasks of the player's rank, with his progress. They are copies, since the table is kept after a logout. */
  get tasks(): MilitaryPerTaskCfgVo[] {
    return (this.getCfgVoByLv(RoleManager.selfPlayerVo.militaryLvl)?.task ?? []).map((task) => {
      // A task without an entry from the server is returned as the table's own object, so callers
      // must not write to the result.
      const entry = lastOfType(this.taskList, task.type);
      return entry ? { ...task, complete: entry.taskCount, taskStatus: entry.taskStatus.value } : task;
    });
  }

  setMilitaryTaskList(list: readonly MilitaryTaskMsgVo[]): void {
    this.taskList = list;
    // The list is stored even if the table has no tasks for this rank; only the events are left
    // out.
    if (!this.tasks.length) return;
    GameDispatcher.send(EventName.UPDATE_MILITARYRANK_RED);
    GameDispatcher.send(EventName.MILITARYRANK_TASK_UPDATE);
  }

  updateMilitaryTaskList(list: readonly MilitaryTaskMsgVo[]): void {
    // With types 1, 2 and 3 stored, an update for 2 replaces that entry and keeps 1 and 3. A type
    // that is not stored yet is ignored.
    this.setMilitaryTaskList(this.taskList.map((entry) => lastOfType(list, entry.taskType.value) ?? entry));
  }

  /** How many tasks have had their reward claimed. */
  getcompletedTaskCount(): number {
    return this.taskList.filter(({ taskStatus }) => taskStatus.value === MilitaryTaskType.HASGOT).length;
  }

  /** Whether the reward of a task can be claimed. */
  checkAllTaskCanGet(): boolean {
    return this.tasks.some(({ taskStatus }) => taskStatus === MilitaryTaskType.CANRECEIVE);
  }

  checkCanUpgrade(): boolean {
    const claimed = this.tasks.filter(({ taskStatus }) => taskStatus === MilitaryTaskType.HASGOT).length;
    // With three entries, three claimed tasks allow the promotion and two do not. The first
    // condition is needed because 0 of 0 would otherwise count as complete.
    return claimed > 0 && claimed === this.taskList.length;
  }

  get isAtTop(): boolean {
    return RoleManager.selfPlayerVo.militaryLvl >= this.maxMilitaryRankLvl;
  }

  /** Whether the icon needs a red dot: for the salary, a reward or a promotion. */
  checkBubble(): boolean {
    if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.MILITARY_RANK)) return false;
    // At the top rank only the salary counts: once it is taken, there is no dot, whatever the
    // tasks say.
    return this.awardState === 0 || (!this.isAtTop && (this.checkAllTaskCanGet() || this.checkCanUpgrade()));
  }
}

/**
 * If a type occurs twice, the later entry wins; the result is undefined if it does not occur.
 */
const lastOfType = (list: readonly MilitaryTaskMsgVo[], type: number): MilitaryTaskMsgVo | undefined =>
  list.filter(({ taskType }) => taskType.value === type).pop();
