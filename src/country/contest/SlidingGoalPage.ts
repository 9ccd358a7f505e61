import { GoalPage } from '#activity/contest/GoalPage';
import type { BusEvent } from '#core/bus/EventName';

/**
 * A list of goals that slide in when the page appears, and when the player chooses other goals. A claimed goal slides to
 * its new place.
 */
export abstract class SlidingGoalPage<Row> extends GoalPage<Row> {
  /** The event at which other goals are chosen. */
  protected abstract get chosen(): BusEvent;
  protected abstract idOf(goal: Row): number;

  override active(): void {
    super.active();
    this.listen(this.chosen, this.showFromTop);
    if (this.gList) this.gList.idOf = this.idOf;
    this.gList?.slideIn();
  }

  protected override showFromTop(): void {
    super.showFromTop();
    this.gList?.slideIn();
  }
}
