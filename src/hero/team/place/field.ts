import type { Point } from '#engine/display/DisplayObject';

export const LANES = 3;
/** The size of a place, of its label on the ground and of an enemy's cell. All three have the same position. */
export const PLACE_WIDTH = 230;
export const PLACE_HEIGHT = 196;

/**
 * The positions of the player's six places in a main window: first the front row, then the back row, each from the top.
 */
// biome-ignore format: a line for each row
export const OWN_HOMES: readonly Point[] = [
  { x: 386, y: 226 }, { x: 376, y: 422 }, { x: 366, y: 618 },
  { x: 132, y: 226 }, { x: 122, y: 422 }, { x: 112, y: 618 },
];

/** The positions of the enemy's six places. His front row is on the left. */
// biome-ignore format: a line for each row
export const ENEMY_HOMES: readonly Point[] = [
  { x: 64, y: 218 }, { x: 74, y: 412 }, { x: 84, y: 606 },
  { x: 326, y: 218 }, { x: 336, y: 412 }, { x: 346, y: 606 },
];

// Names of the places. The two sides face each other, so the left wing of one stands opposite the right wing of the
// other.
export const OWN_PLACE_TEXTS: readonly number[] = [1000004, 1000003, 1000002, 1000007, 1000006, 1000005];
export const ENEMY_PLACE_TEXTS: readonly number[] = [1000002, 1000003, 1000004, 1000005, 1000006, 1000007];

/** Places and lanes are counted from 1. */
export const laneOf = (place: number): number => ((place - 1) % LANES) + 1;

export const Relation = { LOSES: -1, EVEN: 0, WINS: 1 } as const;

const ARMS = 3;

/** Each arm type loses to the next one, and the last to the first. */
export function relationOf(armType: number, enemyArmType: number): number {
  if (enemyArmType <= 0 || armType === enemyArmType) return Relation.EVEN;
  return (armType % ARMS) + 1 === enemyArmType ? Relation.LOSES : Relation.WINS;
}
