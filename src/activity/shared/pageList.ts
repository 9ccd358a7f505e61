import type { CellSource } from '#engine/list/List';
import { LumScroller } from '#ui/list/LumScroller';

/** How wide the rows of a page's list are. */
export const ROW_WIDTH = 608;
const GAP = 6;

/** A list of rows between two heights of a page. */
export function pageList(Row: CellSource, top: number, bottom: number): LumScroller {
  const list = new LumScroller(Row, ROW_WIDTH, bottom - top, 0, GAP);
  list.position.set((640 - ROW_WIDTH) / 2, top);
  return list;
}
