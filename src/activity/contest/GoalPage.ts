import { LiveListPage } from '#ui/window/LivePage';

const TEXT_NO_GOALS = 7609114;

/** A list of goals that is redrawn when its data changes. */
export abstract class GoalPage<Row> extends LiveListPage<Row> {
  protected get emptyTextId(): number {
    return TEXT_NO_GOALS;
  }
}
