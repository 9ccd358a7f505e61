/*
 * Holds the tasks from the config table and the states the server reports for them, and derives
 * from these the icon, its dot and the count of finished tasks. The three message handlers store
 * the new states first and then call `changed`, which refreshes icon and dot before it tells the
 * page. Tasks and states are joined by the task's `type`. Until the server has sent the end time,
 * the event counts as over and the icon stays hidden.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { propsOf } from '#guide/task/rewards';
import { ClaimState } from '../shared/ClaimState';
import { IconDots } from '../shared/IconDots';
import { endIconWhenOver } from '../shared/iconTerm';
import { type KingsComeRow, KingsComeTaskCfgListVo } from './KingsComeTaskCfgListVo';
import type { M_KING_COME_TASK_INFO, M_KINGS_COME_AWARD_UPDATE, M_KINGS_COME_FINAL_AWARD_STATUS } from './messages';

const ICON = SystemIconID.KINGS_COME;

/** Tasks with an award each, and a final award for completing them all. */
export class KingsComeManager extends Manager {
  readonly dots = new IconDots();
  /** In the server's seconds; 0 until the server has sent it. */
  endTime = 0;
  finalStatus: ClaimState = ClaimState.LOCKED;
  private readonly tasks = this.kept([] as KingsComeTaskCfgListVo[]);
  private readonly statuses = new Map<number, ClaimState>();

  parseConfigData(table: Readonly<Record<string, KingsComeRow | null>>): void {
    const rows = Object.values(table).flatMap((row) => (row ? new KingsComeTaskCfgListVo(row) : []));
    // The array is refilled in place, because `kept` and callers of `getTaskInfoList` hold this
    // same array. Null rows of the table have been left out before.
    this.tasks.splice(0, this.tasks.length, ...rows);
  }

  getTaskInfoList(): readonly KingsComeTaskCfgListVo[] {
    return this.tasks;
  }

  /** By the tasks' `type`. */
  getTaskStatusList(): ReadonlyMap<number, ClaimState> {
    return this.statuses;
  }

  /**
   * A task counts as finished whether or not its award was taken: with the states LOCKED, READY
   * and TAKEN the result is 2.
   */
  getFinishTaskCount(): number {
    return [...this.statuses.values()].filter((status) => status !== ClaimState.LOCKED).length;
  }

  /** In seconds; negative once the event is over. */
  getRemainningTime(): number {
    return this.endTime - GameManager.getInstance().serverSec;
  }

  /**
   * The final award counts too, so the icon stays until that one has been taken as well.
   */
  isAllGot(): boolean {
    return [this.finalStatus, ...this.statuses.values()].every((status) => status === ClaimState.TAKEN);
  }

  get isShown(): boolean {
    return this.getRemainningTime() > 0 && !this.isAllGot();
  }

  initAllTaskListStatus({ status, endTime, taskList }: M_KING_COME_TASK_INFO): void {
    this.finalStatus = status.value as ClaimState;
    this.endTime = endTime;
    for (const { type, status } of taskList) this.statuses.set(type.value, status.value as ClaimState);
    this.changed(EventName.KINGS_COME_GET_AWARD_UPDATE);
    // The callback computes the remaining time at each call, so it follows a later change of
    // `endTime`. An event that is over or fully claimed needs no such watch.
    if (this.isShown) endIconWhenOver(ICON, () => this.getRemainningTime());
  }

  updateTaskStatus({ task: { type, status }, propList }: M_KINGS_COME_AWARD_UPDATE): void {
    // A type that the task list did not contain is not added, since it would change the count of
    // finished tasks and the check for open awards. The awards of the message are shown all the
    // same.
    if (this.statuses.has(type.value)) this.statuses.set(type.value, status.value as ClaimState);
    GameDispatcher.send(EventName.KINGS_COME_SHOW_AWARD, propsOf(propList));
    this.changed(EventName.KINGS_COME_GET_AWARD_UPDATE);
  }

  updateFinalTaskStatus({ status, propList }: M_KINGS_COME_FINAL_AWARD_STATUS): void {
    // The state is stored before the events go out, so that listeners read the new one.
    this.finalStatus = status.value as ClaimState;
    GameDispatcher.send(EventName.KINGS_COME_SHOW_AWARD, propsOf(propList));
    this.changed(EventName.KINGS_COME_GET_FINAL_AWARD_UPDATE);
  }

  private changed(event: 'KINGS_COME_GET_AWARD_UPDATE' | 'KINGS_COME_GET_FINAL_AWARD_UPDATE'): void {
    SystemOpenManager.getInstance().updateSystemIcon();
    // One award ready to be claimed is enough for the dot, be it a task's or the final one.
    this.dots.set(ICON, [this.finalStatus, ...this.statuses.values()].includes(ClaimState.READY));
    GameDispatcher.send(event);
  }
}
