import { EventName } from '#core/bus/EventName';
import { ProgressBox } from '#ui/reward/ProgressBox';
import { TaskManager } from '../TaskManager';

/** A box on the bar for liveness. */
export class DailyTaskProgressPoint extends ProgressBox {
  /** The liveness that the box takes. */
  num: number;

  protected override configUI(): void {
    super.configUI();
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_DAILY_TASK_GET_REWARD_VIEW, this.num));
  }

  update(liveness: number): void {
    this.show(this.num, liveness, TaskManager.getInstance().dailyTaskRewardHasGet(this.num));
  }
}
