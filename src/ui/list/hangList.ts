import { MAIN_SIZE } from '../window/Frame';
import type { LumScroller } from './LumScroller';

/** Hangs a list below a page's head, from where it grows with the page, whose design is as high as a main window. */
export function hangList(list: LumScroller, x: number, y: number, pageHeight = MAIN_SIZE.height): void {
  list.x = x;
  list.anchors = { top: y, bottom: pageHeight - y - list.height };
}
