/*
 * Builds one altar row for each level. At level 1 a purchase gives 600 × 3 = 1800 wood, with
 * `free_times` at 3 and `total_times` at 12.
 */
import type { AltarAwardRow } from '#city/altar/AltarManager';
import { MoneyId } from '#core/money/MoneyId';
import { LEVELS } from '../city/economy';

/** What each level adds to a purchase. */
const STEPS = [
  [MoneyId.WOOD, 600],
  [MoneyId.FOOD, 700],
  [MoneyId.STONES, 400],
  [MoneyId.COPPER_COIN, 300],
];

const rowOf = (level: number): AltarAwardRow => ({
  award: STEPS.map(([tid, step]) => ({ tid, num: step * (level + 2) })),
  free_times: 3 + Math.floor(level / 2),
  total_times: 10 + 2 * level,
});

export default Object.fromEntries(LEVELS.map((level) => [level, rowOf(level)]));
