// Where the bosses stand.
import { MapType } from '#core/const/MapType';
import { AREAS, decorationAt, HOME, isBehindHill, townAt } from './land';

export interface Lair {
  readonly x: number;
  readonly y: number;
  readonly type: number;
  readonly level: number;
}

/** Steps from the tile that would be `HOME` if the player lived in that area. They are the same in every area. */
// biome-ignore format: a table
const STEPS = [
  [-7, 6, MapType.FAMOUS_BOSS, 1], [7, -4, MapType.FIELD_BOSS_1, 1], [-8, -8, MapType.FIELD_BOSS_2, 2],
  [-30, 4, MapType.FIELD_BOSS_3, 3], [4, 20, MapType.FIELD_BOSS_4, 4], [-26, 34, MapType.FIELD_BOSS_5, 5],
] as const;

export const LAIRS: readonly Lair[] = AREAS.flatMap(({ x1, x2, y1 }) =>
  STEPS.map(([right, down, type, level]) => {
    const side = x2 - x1 + 1;
    const y = y1 + (HOME.y % side) + down;
    let x = x1 + (HOME.x % side) + right;
    while (decorationAt(x, y) || isBehindHill(x, y) || townAt(x, y)) x--;
    return { x, y, type, level };
  }),
);

const BY_SPOT = new Map(LAIRS.map((lair) => [`${lair.x}_${lair.y}`, lair]));

export const lairAt = (x: number, y: number): Lair | undefined => BY_SPOT.get(`${x}_${y}`);

/** What stands right behind a boss would show its level on his chest. */
export const isBehindLair = (x: number, y: number): boolean => lairAt(x + 1, y + 1) !== undefined;
