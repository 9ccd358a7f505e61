/*
 * Makes rows keyed 1 to 6, one for each band of ranks. What kingdomAward is given falls by 10 a
 * band, from 60 for rank 1 to 10 for ranks 21 to 50.
 */
import { kingdomAward } from '../stages';

const RANGES = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
];

export default Object.fromEntries(
  RANGES.map(([startRank, endRank], i) => {
    const rank = startRank === endRank ? `${startRank}` : `第${startRank}-${endRank}名`;
    return [i + 1, { cycle: 1, rank, startRank, endRank, award: kingdomAward(10 * (RANGES.length - i)) }];
  }),
);
