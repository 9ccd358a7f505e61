import { sizeFor } from '#ui/item/cellSizes';
import type { PropLike, PropRow } from '#ui/item/PropRow';

const ROOM = 560;
const PITCH = 150;
/** If there are more items, they stand too close together for their names. */
const MOST_NAMED = 4;

/** Shows the salary of a rank in the row of a window. */
export function showSalary(row: PropRow, salary: readonly PropLike[]): void {
  row.pitchX = Math.min(PITCH, ROOM / salary.length);
  row.cellSize = sizeFor(row.pitchX, 'large');
  row.named = salary.length <= MOST_NAMED;
  row.show(salary);
}
