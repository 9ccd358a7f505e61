import { GameUtil } from '#core/util/GameUtil';
import { DESIGN_HEIGHT } from '#engine/Engine';
import { GROUND_TILE, TILE_COLUMNS, TILE_ROWS } from './mapSize';

/** Tiles up to this many scene pixels outside the screen are loaded too. */
const MARGIN = 100;
/** The heights of the HUD's upper and lower bars. A tile that is completely behind a bar isn't loaded. */
const HIDDEN_TOP = 40;
const HIDDEN_BOTTOM = 90;

/**
 * The tiles that are loaded, as columns and rows from the middle of the screen, in this order. Tiles further out stay
 * blurred.
 */
const OFFSETS = [[0, 0], [1, 0], [-1, 0], [0, 1], [0, -1], [-1, -1], [1, -1], [-1, 1], [1, 1], ...rowsAt(2)];
const TALL_OFFSETS = [...OFFSETS, ...rowsAt(3)];

function rowsAt(distance: number): number[][] {
  return [-distance, distance].flatMap((row) => [-1, 0, 1].map((column) => [column, row]));
}

export const rowOf = (id: number) => Math.floor(id / TILE_COLUMNS);
export const columnOf = (id: number) => id % TILE_COLUMNS;
export const tileName = (id: number) => `${rowOf(id)}_${columnOf(id)}_jpg`;

/**
 * Adds the ids of all visible tiles to `found`, the middle one first. `x`, `y` and `scale` are those of the map on the
 * stage.
 */
export function tilesInSight(x: number, y: number, scale: number, found = new Set<number>()): Set<number> {
  const { stageWidth, stageHeight } = GameUtil;
  const left = -x / scale;
  const right = left + stageWidth / scale;
  const top = -y / scale + HIDDEN_TOP;
  const bottom = (stageHeight - y) / scale - HIDDEN_BOTTOM;
  found.clear();
  for (const [across, down] of stageHeight > DESIGN_HEIGHT ? TALL_OFFSETS : OFFSETS) {
    const column = nearMiddle(left, right, across, TILE_COLUMNS);
    const row = nearMiddle(top, bottom, down, TILE_ROWS);
    if (reaches(column, left, right) && reaches(row, top, bottom)) found.add(row * TILE_COLUMNS + column);
  }
  return found;
}

function nearMiddle(from: number, to: number, offset: number, count: number): number {
  return Math.max(0, Math.min(count - 1, Math.floor((from + to) / 2 / GROUND_TILE) + offset));
}

function reaches(index: number, from: number, to: number): boolean {
  return index * GROUND_TILE - MARGIN <= to && (index + 1) * GROUND_TILE + MARGIN > from;
}
