import { GoalPage } from '#activity/contest/GoalPage';
import type { BusEvent } from '#core/bus/EventName';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';

/** A list of goals that slide in when the page appears, and when the player chooses other goals. */
export abstract class SlidingGoalPage<Row> extends GoalPage<Row> {
  /** The event at which other goals are chosen. */
  protected abstract get chosen(): BusEvent;

  override active(): void {
    super.active();
    this.listen(this.chosen, this.showFromTop);
    this.slideIn();
  }

  protected override showFromTop(): void {
    super.showFromTop();
    this.slideIn();
  }

  private slideIn(): void {
    for (const [turn, row] of this.gList?.shownCells.entries() ?? []) MoveMotionUtil.moveOutInItem(row, 0, turn);
  }
}
