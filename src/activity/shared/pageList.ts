import type { CellSource } from '#engine/list/List';
import { hangList } from '#ui/list/hangList';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { MAIN_SIZE } from '#ui/window/Frame';

/** The width of the rows in a page's list. */
export const ROW_WIDTH = 608;
const GAP = 6;
const TEXT_NOTHING = 7729900;
const HINT = { width: 330, y: 60 };

class PageList extends LumScroller {
  override updateData(records?: readonly unknown[] | null, toStart?: boolean): void {
    super.updateData(records, toStart);
    const { length } = this.dataProvider;
    BeautyTipsManager.showIfNone(this, length, TEXT_NOTHING, (ROW_WIDTH - HINT.width) / 2, HINT.y);
  }
}

/**
 * A list of rows from `top` to `bottom` of a page, with a hint when it is empty. It grows with the page; `of` is the
 * height for which the page is designed.
 */
export function pageList(Row: CellSource, top: number, bottom: number, of = MAIN_SIZE.height): LumScroller {
  const list = new PageList(Row, ROW_WIDTH, bottom - top, 0, GAP);
  hangList(list, (640 - ROW_WIDTH) / 2, top, of);
  return list;
}
