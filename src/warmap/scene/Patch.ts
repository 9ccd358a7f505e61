import type { EngineImage } from '#engine/ui/EngineImage';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import type { MapGridView } from './MapGridView';
import type { ReusedViews } from './ReusedViews';
import type { MapRect, TileLabel } from './sceneParts';

/** Half a tile's box: the middles of tiles lie on every second crossing of a grid of this size. */
const STEP_X = MapConst.GRID_WIDTH / 2;
const STEP_Y = MapConst.GRID_HEIGHT / 2;
const COLUMNS = 3;
export const ROWS = 10;
const WIDTH = COLUMNS * STEP_X;
const HEIGHT = ROWS * STEP_Y;
/** A number above the map's width in patches, for ids of patches. */
const PATCHES_A_ROW = 1000;

/** A tile that has something to show. */
export interface PatchTile {
  readonly patch: Patch;
  readonly x: number;
  readonly y: number;
  readonly tile: MapVo | null;
  /** The camp whose colour the ground has; 0 for plain ground. */
  readonly camp: number;
  picture: MapGridView | null;
  label: TileLabel | null;
  /** The pool to which the label goes back. */
  labels: ReusedViews<TileLabel> | null;
  block: EngineImage | null;
  awaitsLabel: boolean;
  readonly redraw: () => void;
}

/** Which of a patch's tiles are shown. */
export const ShownTiles = { NOTHING: 0, CITIES: 1, ALL: 2 } as const;

/** A rectangle of the map, whose tiles come and go together. */
export class Patch {
  readonly cells = new Map<number, PatchTile>();
  scope: number = ShownTiles.NOTHING;
  isStale = false;

  constructor(
    readonly column: number,
    readonly row: number,
  ) {}

  static idAt(x: number, y: number): number {
    const column = Math.floor((x - y + MapConst.TOTAL_ROW) / COLUMNS);
    return Patch.idOf(column, Math.floor((x + y + 1) / ROWS));
  }

  static idOf(column: number, row: number): number {
    return row * PATCHES_A_ROW + column;
  }

  /** Calls back for each patch that reaches into the rectangle. */
  static eachIn({ left, top, right, bottom }: MapRect, visit: (column: number, row: number) => void): void {
    const last = { column: Math.floor(right / WIDTH), row: Math.floor(bottom / HEIGHT) };
    for (let row = Math.floor(top / HEIGHT); row <= last.row; row++) {
      for (let column = Math.floor(left / WIDTH); column <= last.column; column++) visit(column, row);
    }
  }

  eachTile(visit: (x: number, y: number) => void): void {
    const first = this.column * COLUMNS - MapConst.TOTAL_ROW;
    for (let sum = this.row * ROWS - 1; sum < (this.row + 1) * ROWS - 1; sum++) {
      for (let across = first + ((sum + first) & 1); across < first + COLUMNS; across += 2) {
        visit((sum + across) / 2, (sum - across) / 2);
      }
    }
  }

  distanceTo(px: number, py: number): number {
    return Math.abs((this.column + 0.5) * WIDTH - px) + Math.abs((this.row + 0.5) * HEIGHT - py);
  }
}
