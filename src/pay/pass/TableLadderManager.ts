import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import type { PassStatus } from '../overlordPass/PassTrack';
import type { CycleLevel, LadderTask } from './ladderTables';
import { TaskLadderManager } from './TaskLadderManager';

/** A pass whose levels and tasks are configured in tables. Each cycle has its own levels. */
export abstract class TableLadderManager extends TaskLadderManager {
  levelTable = this.kept<readonly CycleLevel[]>([]);
  readonly taskTables = this.kept<(readonly LadderTask[])[]>([[], []]);
  extras = this.kept<ReadonlyMap<number, readonly ComPropNumVo[]>>(new Map());
  /** The id of the row with the extra items of the advanced pass. */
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
