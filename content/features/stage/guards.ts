import { ROSTER } from '../hero/roster';

/** An enemy in a table's row, as the stand-in's battles take him. */
export interface Guard {
  readonly heroId: number;
  readonly level: number;
  readonly place: number;
  readonly strength: number;
}

/** The front is filled first. */
const PLACES = [2, 1, 3, 5, 4, 6];
const STRIDE = 7;

/** Enemies who are the same for the same seed, and of better quality as their level rises. */
export function guardsOf(seed: number, level: number, { count = 6, strength = 1, camp = 0 } = {}): Guard[] {
  const best = Math.min(7, 3 + Math.floor(level / 12));
  const pool = ROSTER.filter((hero) => !camp || hero.camp === camp)
    .sort((a, b) => Math.abs(a.quality - best + 0.4) - Math.abs(b.quality - best + 0.4))
    .slice(0, camp ? 8 : 20);
  return PLACES.slice(0, count).map((place, i) => ({
    heroId: pool[(seed * 3 + i * STRIDE) % pool.length].id,
    level,
    place,
    strength,
  }));
}

/** The power that is recommended against `count` of these guards: somewhat more than they have. */
export const powerAgainst = (count: number, level: number, strength: number): number =>
  100 * Math.round(count * strength * (5.5 + 1.7 * level));
