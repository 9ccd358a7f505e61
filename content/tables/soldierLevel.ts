/*
 * Makes the rows of soldier levels 1 to 5, whose values grow evenly by level.
 */
import type { SoldierLevelRow } from '#city/camp/CampManager';

const rowOf = (level: number): SoldierLevelRow => ({
  atk_city: level,
  weight: 8 + 2 * level,
  attack: 40 * level,
  def: 25 * level,
  hp: 300 * level,
  streng: 100 * level,
});

export default Object.fromEntries([1, 2, 3, 4, 5].map((level) => [level, rowOf(level)]));
