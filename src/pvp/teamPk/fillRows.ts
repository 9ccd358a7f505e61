import type { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';

const HINT = { width: 322, y: 120 };

/**
 * Fills a list. If it is empty, shows `emptyText` instead of the list's own hint. `toStart` scrolls to the first row;
 * otherwise the player stays where he is.
 */
export function fillRows(list: LumScroller, rows: readonly unknown[], emptyText: number, toStart = false): void {
  list.updateData([...rows], toStart);
  BeautyTipsManager.showIfNone(list, rows.length, emptyText, (list.width - HINT.width) / 2, HINT.y);
}
