/*
 * Joins the static target table with the states and the count from the server, and answers
 * questions about pages, awards and the next target. The table and the states are kept apart and
 * joined at each query, so they can arrive in either order. Changes are announced by this object's
 * events, after the data is stored.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import {
  type M_TASK_TARGET_INFO,
  type M_TASK_TARGET_UPDATE,
  type M_TASK_TARGET_UPDATE_NUM,
  TargetState,
} from './messages';
import { TaskTargetCfgVo, type TaskTargetRow } from './TaskTargetCfgVo';

const { AHEAD, CLAIMABLE, CLAIMED } = TargetState;

/** The targets, which are sorted into pages, and the player's count. */
export class TaskTargetManager extends Manager {
  static readonly UPDATE_TASK = 'UPDATE_TASK';
  static readonly UPDATE_NUM = 'UPDATE_NUM';

  num = 0;
  private rows: Readonly<Record<string, TaskTargetRow>> = this.kept({});
  private readonly states = new Map<number, number>();

  parseCfg(table: Readonly<Record<string, TaskTargetRow>>): void {
    this.rows = table;
  }

  /**
   * The count is stored before `updateTask` sends its event, so listeners that read both see new
   * values. UPDATE_NUM is not sent here.
   */
  parseInfo({ num, task_list }: M_TASK_TARGET_INFO): void {
    this.num = num.value;
    this.updateTask({ update_list: task_list });
  }

  /**
   * States are merged by id: targets that are not in the list keep the state they had.
   */
  updateTask({ update_list }: Pick<M_TASK_TARGET_UPDATE, 'update_list'>): void {
    for (const { id, state } of update_list) this.states.set(id.value, state.value);
    this.dispatchEventWith(TaskTargetManager.UPDATE_TASK);
    GameDispatcher.send(EventName.UPDATE_CHAPTERAWARD_TIPS);
  }

  updateNum({ num }: M_TASK_TARGET_UPDATE_NUM): void {
    this.num = num.value;
    this.dispatchEventWith(TaskTargetManager.UPDATE_NUM);
  }

  /** Sorted by page. */
  getTaskCfgList(): TaskTargetCfgVo[] {
    // Builds new objects at each call, so a target held from an earlier call does not follow later
    // changes. One without a state from the server counts as AHEAD.
    return Object.entries(this.rows)
      .map(([id, row]) => new TaskTargetCfgVo(Number(id), row, this.states.get(Number(id)) ?? AHEAD))
      .sort((a, b) => a.taskPage - b.taskPage || a.id - b.id);
  }

  getTaskCfgVo(id: number): TaskTargetCfgVo | null {
    return this.getTaskCfgList().find((target) => target.id === id) ?? null;
  }

  getTaskListByPage(page: number): TaskTargetCfgVo[] {
    return this.getTaskCfgList().filter(({ taskPage }) => taskPage === page);
  }

  get maxPage(): number {
    // The 0 is the result for an empty table, where `Math.max` alone would give -Infinity.
    return Math.max(0, ...Object.values(this.rows).map(({ task_page }) => task_page));
  }

  /** Whether an award can be claimed. */
  get flag(): boolean {
    return this.getTaskCfgList().some(({ state }) => state === CLAIMABLE);
  }

  get isAllReceive(): boolean {
    return this.getTaskCfgList().every(({ state }) => state === CLAIMED);
  }

  /** The target that the button on the main screen shows. */
  getFirstAwardTask(): TaskTargetCfgVo | null {
    const shown = this.getTaskCfgList().filter(({ show }) => show === 1);
    const first = (wanted: number) => shown.find(({ state }) => state === wanted);
    // A claimable target goes before an earlier one that is still ahead: of the states 2, 0, 1 the
    // third is taken. If all are claimed, it is the last one. `pop` is harmless to the table, as
    // `shown` is a new array.
    return first(CLAIMABLE) ?? first(AHEAD) ?? shown.pop() ?? null;
  }

  /** The count at which all targets of a page are reached. */
  getPageCount(page: number): number {
    return Math.max(0, ...this.getTaskListByPage(page).map(({ taskCount }) => taskCount));
  }

  getAwardByPage(page: number): boolean {
    return this.getTaskListByPage(page).some(({ state }) => state === CLAIMABLE);
  }

  getHasAwardOrNewestPage(): number {
    // The first target not yet claimed decides, be it ahead or claimable. With page 1 all claimed
    // and page 2 begun, the result is 2; with everything claimed, it is the last page.
    return this.getTaskCfgList().find(({ state }) => state !== CLAIMED)?.taskPage ?? this.maxPage;
  }
}
