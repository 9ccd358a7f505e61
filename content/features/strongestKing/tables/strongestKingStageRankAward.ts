/*
 * Repeats the place rows for each stage; those of stage 2 start at 201.
 */
import { placeRows } from '../../contest/awards';
import { KING_CYCLE, KING_STAGES } from '../stages';

export default Object.fromEntries(
  KING_STAGES.flatMap((_, at) =>
    placeRows().map((row, i) => [100 * (at + 1) + i + 1, { cycle: KING_CYCLE, stage: at + 1, ...row }]),
  ),
);
