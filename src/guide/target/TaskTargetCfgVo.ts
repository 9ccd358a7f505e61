import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { PropVo } from '#items/prop/PropVo';
import { propsOf } from '../task/rewards';

export interface TaskTargetRow {
  readonly awards: readonly AmountCell[];
  readonly show: number;
  readonly task_count: number;
  readonly task_page: number;
}

/** A target: an award for reaching a certain count. */
export class TaskTargetCfgVo {
  /** 1 if the button on the main screen can show this target. */
  readonly show: number;
  readonly taskCount: number;
  readonly taskPage: number;

  constructor(
    readonly id: number,
    private readonly row: TaskTargetRow,
    /** A `TargetState`. */
    readonly state: number,
  ) {
    this.show = row.show;
    this.taskCount = row.task_count;
    this.taskPage = row.task_page;
  }

  get awards(): PropVo[] {
    return propsOf(amountsOf(this.row.awards));
  }
}
