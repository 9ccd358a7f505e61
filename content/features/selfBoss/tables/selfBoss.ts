/*
 * Builds the boss table from pairs of hero and level, keyed from 1 in list order.
 */
import { guardsLedBy } from '../../stage/ledGuards';

const BOSSES = [
  [4009, 8],
  [4008, 15],
  [4004, 25],
  [4003, 40],
  [4001, 55],
];

/**
 * Awards and strength grow with the rank: rank 3 gives 12000, 6 and 15, and a strength of 0.7.
 */
const bossOf = ([heroId, level]: number[], rank: number) => ({
  hero_id: heroId,
  lvl: level,
  award: [
    { tid: 100004, num: 4000 * rank },
    { tid: 110001, num: 2 * rank },
    { tid: 100025, num: 5 * rank },
  ],
  enemies: guardsLedBy(heroId, level, { strength: 0.25 + rank * 0.15 }),
});

export default Object.fromEntries(BOSSES.map((boss, at) => [at + 1, bossOf(boss, at + 1)]));
