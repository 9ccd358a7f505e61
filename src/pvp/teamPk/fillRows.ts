import type { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';

const HINT = { width: 322, y: 120 };

/** Fills a list and scrolls to its start. If it is empty, shows `emptyText` instead of the list's own hint. */
export function fillRows(list: LumScroller, rows: readonly unknown[], emptyText: number): void {
  list.updateData([...rows], true);
  BeautyTipsManager.showIfNone(list, rows.length, emptyText, (list.width - HINT.width) / 2, HINT.y);
}
