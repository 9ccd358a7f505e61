import { MAIN_SIZE } from '../window/Frame';
import type { LumScroller } from './LumScroller';

/**
 * Places a list below the upper part of a page, and makes it grow with the page. `pageHeight` is the height of the page
 * in its design.
 */
export function hangList(list: LumScroller, x: number, y: number, pageHeight = MAIN_SIZE.height): void {
  list.x = x;
  list.anchors = { top: y, bottom: pageHeight - y - list.height };
}
