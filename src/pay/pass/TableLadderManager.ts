import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PassStatus } from '../overlordPass/PassTrack';
import type { CycleLevel, LadderTask } from './ladderTables';
import { TaskLadderManager } from './TaskLadderManager';

/** A pass that stands in tables; its levels are others in each cycle. */
export abstract class TableLadderManager extends TaskLadderManager {
  levelTable = this.kept<readonly CycleLevel[]>([]);
  readonly taskTables = this.kept<(readonly LadderTask[])[]>([[], []]);
  extras = this.kept<ReadonlyMap<number, readonly ComPropNumVo[]>>(new Map());
  /** The row of what comes with the advanced pass. */
  protected extraId = 0;

  getExtraRewardCfgForNow(): { readonly awardList: readonly ComPropNumVo[] } {
    return { awardList: this.extras.get(this.extraId) ?? [] };
  }

  protected setTasks(...lists: readonly (readonly PassStatus[])[]): void {
    lists.forEach((statuses, list) => {
      this.tasks[list].goals = this.taskTables[list];
      this.tasks[list].setStatuses(statuses);
    });
  }
}
