import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { SIZE } from '#ui/item/cellSizes';
import type { PropRow } from '#ui/item/PropRow';

/** Shows awards in the middle of a page or window as wide as the screen. */
export function showCentred(row: PropRow, awards: readonly ComPropNumVo[]): void {
  row.x = (640 - SIZE - (awards.length - 1) * row.pitchX) / 2;
  row.show(awards);
}
