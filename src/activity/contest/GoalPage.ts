import { LiveListPage } from '#country/contest/LivePage';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { ClaimRow } from '../shared/ClaimRow';

const TEXT_NO_GOALS = 7609114;

/** A list of goals that is redrawn when its data changes. */
export abstract class GoalPage<Row extends { readonly id: number }> extends LiveListPage<Row> {
  protected get emptyTextId(): number {
    return TEXT_NO_GOALS;
  }

  /** Call this as soon as a goal is claimed. Afterwards the list may give its row to another goal. */
  protected flyAwards(id: number): void {
    const row = (this.gList?.shownCells as ClaimRow<Row>[] | undefined)?.find(({ data }) => data.id === id);
    if (row) MoveMotionUtil.moveToBag(row.gAwards.cells);
  }
}
