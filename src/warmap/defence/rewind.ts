/*
 * Stops the scroller's running animation, then puts the rows at the top.
 */
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';

export function rewind(scroller: Scroller, rows: Group): void {
  scroller.stopAnimation();
  rows.scrollV = 0;
}
