import type { DisplayObject } from '#engine/display/DisplayObject';
import type { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';

const HINT = { x: 159, below: 120 };

/** Fills a view's list from its start, or says why it is empty. The view takes the hint off when it leaves. */
export function showRows(view: DisplayObject, list: LumScroller, rows: readonly unknown[], emptyText: number): void {
  list.updateData([...rows], true);
  BeautyTipsManager.showIfNone(view, rows.length, emptyText, HINT.x, list.y + HINT.below);
}
