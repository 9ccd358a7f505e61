/*
 * Gives every HonourType the same five bands of places, keyed by 10 * type plus the band's index
 * from 0.
 */
import { HonourType } from '#country/nation/constants';

const MERIT = 100020;
const BANDS = [
  [1, 1, 30],
  [2, 2, 20],
  [3, 3, 15],
  [4, 10, 8],
  [11, 20, 3],
];

export default Object.fromEntries(
  Object.values(HonourType).flatMap((type) =>
    BANDS.map(([first, last, count], i) => [10 * type + i, { type, first, last, award: { tid: MERIT, count } }]),
  ),
);
