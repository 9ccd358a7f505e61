/*
 * Keeps the forms and their tasks: what is fixed comes from the configuration rows, and progress
 * is written later from the server's messages. The getters work out from both what the player can
 * do now, so nothing has to be recalculated after a change. Level, activity and task status must
 * be current before they are read.
 */
import { listOf } from '#core/config/listOf';
import { shortFor } from '#ui/cost/price';
import type { GodWeaponChangeLevelUpVo, GodWeaponChangeRow, GodWeaponTaskRow, RaiseTable } from './configs';
import { ACTIVE_BY_TASKS, GodWeaponChangeTaskStatus } from './constants';
import type { GodWeaponChangeTaskMsgVo } from './messages';

const { INCOMPLETE, CANRECEIVE, HASGOT } = GodWeaponChangeTaskStatus;

export class GodWeaponChangeActiveTaskVo {
  /** The kind of task. A form has only one of each kind. */
  readonly type: number;
  readonly value: number;
  readonly awardId: number;
  readonly awardNum: number;
  readonly des: string;
  /** The jump of the task's button, and its parameter. */
  readonly funId: string;
  readonly clientStr: string;
  num = 0;
  status: number = INCOMPLETE;

  constructor(
    readonly changeId: number,
    row: GodWeaponTaskRow,
  ) {
    this.type = row.type;
    this.value = row.value;
    this.awardId = row.award_id;
    this.awardNum = row.award_num;
    this.des = row.des;
    this.funId = row.fun_id;
    this.clientStr = row.client_str ?? '';
  }
}

/** A form that changes a weapon's look. Only one weapon at a time can have it. */
export class GodWeaponChangeVo {
  readonly name: string;
  readonly headPic: number;
  readonly modelId: number;
  readonly sort: number;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly preAttackEffect: number;
  readonly desc: string;
  readonly activeType: number;
  readonly activeTaskList: readonly GodWeaponChangeActiveTaskVo[];
  level = 0;
  isActive = false;

  constructor(
    readonly changeId: number,
    row: GodWeaponChangeRow,
    private readonly levels: RaiseTable<GodWeaponChangeLevelUpVo>,
  ) {
    this.name = row.name;
    this.headPic = Number(row.headpic);
    this.modelId = row.model_id;
    this.sort = row.sort;
    this.offsetX = row.offset_x ?? 0;
    this.offsetY = row.offset_y ?? 0;
    this.preAttackEffect = row.pre_attack_effect ?? 0;
    this.desc = row.desc;
    this.activeType = row.active_type;
    // `activeType` must be set by now, since `awaitsTasks` reads it. `isActive` is still false
    // here, so the type alone decides; a form of another type gets an empty list.
    const tasks = this.awaitsTasks ? listOf(row.active_task) : [];
    this.activeTaskList = tasks.map((task) => new GodWeaponChangeActiveTaskVo(changeId, task));
  }

  /** Whether the form is still to be earned by tasks. */
  get awaitsTasks(): boolean {
    return !this.isActive && this.activeType === ACTIVE_BY_TASKS;
  }

  /**
   * Finished tasks aren't enough: each reward must have been taken. An empty list also passes,
   * because `every` is true for it.
   */
  get canTaskActive(): boolean {
    return this.awaitsTasks && this.activeTaskList.every(({ status }) => status === HASGOT);
  }

  get hasTaskAward(): boolean {
    return this.awaitsTasks && this.activeTaskList.some(({ status }) => status === CANRECEIVE);
  }

  /**
   * Counts a task as complete even if its reward is still waiting. With one task incomplete, one
   * to be claimed and one claimed the result is 2, though `canTaskActive` is false.
   */
  get taskComplete(): number {
    return this.activeTaskList.filter(({ status }) => status !== INCOMPLETE).length;
  }

  /**
   * A form earned by tasks doesn't depend on the price; another one must be inactive, at level 0
   * and affordable.
   */
  get canActive(): boolean {
    if (this.awaitsTasks) return this.canTaskActive;
    return !this.isActive && this.level === 0 && this.canPayStep;
  }

  /** Whether the form can be raised and the player can pay for it. */
  get canPayStep(): boolean {
    // The price stands in the row of the current level. A missing row or an empty price gives
    // false, so a step without costs never counts as payable.
    const price = this.levels.get(this.changeId, this.level)?.itemCost ?? [];
    return price.length > 0 && !shortFor(price);
  }

  /**
   * Changes only the tasks named in the records; the others keep their progress. A type that the
   * form doesn't have is skipped.
   */
  updateTasks(records: readonly GodWeaponChangeTaskMsgVo[]): void {
    for (const { type, status, num } of records) {
      const task = this.taskOf(type.value);
      if (task) Object.assign(task, { status: status.value, num });
    }
  }

  /**
   * Marks the reward as taken without touching the count.
   */
  setTaskHasGot(type: number): void {
    const task = this.taskOf(type);
    if (task) task.status = HASGOT;
  }

  private taskOf(type: number): GodWeaponChangeActiveTaskVo | undefined {
    return this.activeTaskList.find((task) => task.type === type);
  }
}
