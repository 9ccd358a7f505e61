// The ids by which skills, their effects and their sounds find each other.
import type { Element } from '../hero/roster';

export const ELEMENTS: readonly Element[] = ['blade', 'charge', 'arrows', 'fire', 'thunder', 'water', 'wind', 'light'];

/**
 * `hit` lands on one place. `sweep` leaves the caster's weapon and `burst` flies through a squad; both are turned half
 * round for the defenders. `rank` runs down a row and `file` along a column. The storms cover a whole side; their
 * numbers are the heights at which they hang.
 */
export const SHAPES = ['hit', 'sweep', 'burst', 'rank', 'file', 'storm65', 'storm165', 'storm265', 'storm365'] as const;
export type Shape = (typeof SHAPES)[number];

export const effectOf = (element: Element, shape: Shape): number =>
  21001 + ELEMENTS.indexOf(element) * 10 + SHAPES.indexOf(shape);
export const soundOf = (element: Element): number => 4101 + ELEMENTS.indexOf(element);

export const HEAL_EFFECT = 21101;
export const RALLY_EFFECT = 21102;
export const WIND_UP = 1104;
export const FIELD_EFFECTS = { rage: 21121, rebound: 21122, transfer: 21123, entrance: 21124 } as const;
/** Effects that loop on a squad for as long as its buff lasts. */
export const BUFF_EFFECTS = { rallied: 21131, burning: 21132 } as const;
export const PLAIN_EFFECTS = { slash: 21111, thrust: 21112, arrows: 21113 } as const;

/** Skills of those who don't stand on the field. The action of such a skill has the same id. */
export const GOD_WEAPON_SKILL = 9901;
export const PET_SKILL = 9902;

/** The rows of `fightBuff`. */
export const Buff = { RALLIED: 1, BURNING: 2, WEAKENED: 3, SUNDERED: 4 } as const;

/** Shapes that cover several places are drawn this much smaller, to keep their sheets small. */
export const coarsenessOf = (shape: Shape): number => (shape.startsWith('storm') || shape === 'rank' ? 1.6 : 1);
