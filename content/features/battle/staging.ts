// The ids by which skills, their effects and their sounds find each other.
import type { Element } from '../heroes/roster';

export const ELEMENTS: readonly Element[] = ['blade', 'charge', 'arrows', 'fire', 'thunder', 'water', 'wind', 'light'];

/** `hit` lands on one place, `sweep` is drawn once for a line or beside the caster, `storm` once over a whole side. */
export const SHAPES = ['hit', 'sweep', 'storm'] as const;
export type Shape = (typeof SHAPES)[number];

export const effectOf = (element: Element, shape: Shape): number =>
  21001 + ELEMENTS.indexOf(element) * 10 + SHAPES.indexOf(shape);
export const soundOf = (element: Element): number => 4101 + ELEMENTS.indexOf(element);

export const HEAL_EFFECT = 21101;
export const RALLY_EFFECT = 21102;
export const PLAIN_EFFECTS = { slash: 21111, thrust: 21112, arrows: 21113 } as const;

/** Skills of those who don't stand on the field; each is also the id of its action. */
export const GOD_WEAPON_SKILL = 9901;
export const PET_SKILL = 9902;

/** The rows of `fightBuff`. */
export const Buff = { RALLIED: 1, BURNING: 2, WEAKENED: 3, SUNDERED: 4 } as const;
