import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { PropVo } from '#items/prop/PropVo';
import { propsOf } from '../task/rewards';

export interface TaskTargetRow {
  readonly awards: readonly AmountCell[];
  readonly show: number;
  readonly task_count: number;
  readonly task_page: number;
}

/** An award on the way of a running count. */
export class TaskTargetCfgVo {
  /** 1 if the entry on the main screen may offer it. */
  readonly show: number;
  readonly taskCount: number;
  readonly taskPage: number;

  constructor(
    readonly id: number,
    private readonly row: TaskTargetRow,
    /** One of `TargetState`. */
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
