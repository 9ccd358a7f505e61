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
  /** The rank that the windows show. */
  selectLvl = 0;
  maxMilitaryRankLvl = 0;
  readonly militaryRankCfgDic = new Map<number, MilitaryRankCfgMsgVo>();
  readonly picCfgDic = this.kept(new Map<number, MilitaryRankPicCfgVo>());
  private taskList: readonly MilitaryTaskMsgVo[] = [];
  private salaryState = 0;

  parseData(table: Readonly<Record<string, MilitaryRankRow>>): void {
    this.picCfgDic.clear();
    for (const [level, row] of Object.entries(table)) this.picCfgDic.set(Number(level), new MilitaryRankPicCfgVo(row));
  }

  initCfgData(list: readonly MilitaryRankCfgVo[]): void {
    this.militaryRankCfgDic.clear();
    for (const rank of list.map((entry) => new MilitaryRankCfgMsgVo(entry))) {
      this.militaryRankCfgDic.set(rank.lvl, rank);
      this.maxMilitaryRankLvl = rank.lvl;
    }
  }

  getMilitaryRankByLvl(level: number): MilitaryRankCfgMsgVo | null {
    const rank = this.militaryRankCfgDic.get(level);
    if (!rank) console.log('获取不到对应等级军衔配置');
    return rank ?? null;
  }

  getCfgVoByLv(level: number): MilitaryRankPicCfgVo | null {
    return this.picCfgDic.get(level) ?? null;
  }

  /** 0 while today's salary waits. */
  get awardState(): number {
    return this.salaryState;
  }

  set awardState(value: number) {
    const isTakenNow = this.salaryState === 0 && value === 1;
    this.salaryState = value;
    if (isTakenNow) GameDispatcher.send(EventName.MILITARYRANK_AWARD_GET_SUCCESS);
    GameDispatcher.send(EventName.MILITARYRANK_AWARD_STATE_UPDATE);
    GameDispatcher.send(EventName.UPDATE_MILITARYRANK_RED);
  }

  /** Those of the player's rank. Progress isn't written into the table, which outlasts him. */
  get tasks(): MilitaryPerTaskCfgVo[] {
    return (this.getCfgVoByLv(RoleManager.selfPlayerVo.militaryLvl)?.task ?? []).map((task) => {
      const entry = lastOfType(this.taskList, task.type);
      return entry ? { ...task, complete: entry.taskCount, taskStatus: entry.taskStatus.value } : task;
    });
  }

  setMilitaryTaskList(list: readonly MilitaryTaskMsgVo[]): void {
    this.taskList = list;
    if (!this.tasks.length) return;
    GameDispatcher.send(EventName.UPDATE_MILITARYRANK_RED);
    GameDispatcher.send(EventName.MILITARYRANK_TASK_UPDATE);
  }

  updateMilitaryTaskList(list: readonly MilitaryTaskMsgVo[]): void {
    this.setMilitaryTaskList(this.taskList.map((entry) => lastOfType(list, entry.taskType.value) ?? entry));
  }

  /** How many rewards have been claimed. */
  getcompletedTaskCount(): number {
    return this.taskList.filter(({ taskStatus }) => taskStatus.value === MilitaryTaskType.HASGOT).length;
  }

  /** Whether any task's reward waits. */
  checkAllTaskCanGet(): boolean {
    return this.tasks.some(({ taskStatus }) => taskStatus === MilitaryTaskType.CANRECEIVE);
  }

  checkCanUpgrade(): boolean {
    const claimed = this.tasks.filter(({ taskStatus }) => taskStatus === MilitaryTaskType.HASGOT).length;
    return claimed > 0 && claimed === this.taskList.length;
  }

  get isAtTop(): boolean {
    return RoleManager.selfPlayerVo.militaryLvl >= this.maxMilitaryRankLvl;
  }

  /** Whether the salary, a reward or a promotion waits. */
  checkBubble(): boolean {
    if (!SystemOpenManager.getInstance().isSystempOpen(SystemIconID.MILITARY_RANK)) return false;
    return this.awardState === 0 || (!this.isAtTop && (this.checkAllTaskCanGet() || this.checkCanUpgrade()));
  }
}

const lastOfType = (list: readonly MilitaryTaskMsgVo[], type: number): MilitaryTaskMsgVo | undefined =>
  list.filter(({ taskType }) => taskType.value === type).pop();
