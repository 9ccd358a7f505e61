import { kingdomAward } from '../stages';

/** By the office's type. The first is for players without an office. */
const WORTH = [2, 12, 9, 7, 6, 4];

export default Object.fromEntries(
  WORTH.flatMap((worth, type) =>
    [1, 2, 3].map((rank) => [
      10 * type + rank,
      { cycle: 1, type, rank: `${rank}`, startRank: rank, endRank: rank, award: kingdomAward(worth * (4 - rank)) },
    ]),
  ),
);
