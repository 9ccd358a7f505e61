import { EventName } from '#core/bus/EventName';
import { ProgressBox } from '#ui/reward/ProgressBox';
import { TaskManager } from '../TaskManager';

/** A mark on the bar of liveness, with its box. */
export class DailyTaskProgressPoint extends ProgressBox {
  /** The liveness that the box needs. */
  num: number;

  protected override configUI(): void {
    super.configUI();
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_DAILY_TASK_GET_REWARD_VIEW, this.num));
  }

  update(liveness: number): void {
    this.show(this.num, liveness, TaskManager.getInstance().dailyTaskRewardHasGet(this.num));
  }
}
