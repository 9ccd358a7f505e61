import type { DisplayObject, Size } from '../display/DisplayObject';
import { ACROSS, DOWN, place, relax, shareBefore, spanOf } from './box';
import type { Group } from './Group';
import type { Align, Layout, Padding } from './Layout';

export interface TileOptions {
  /**
   * The number of tiles in a line. Without it, a line has as many tiles as fit into the group. If the group has no
   * fixed width, all tiles are in one line.
   */
  columns?: number;
  /**
   * The number of tiles in a column. If it is set, the columns are filled one after the other, instead of the lines.
   */
  rows?: number;
  gapX?: number;
  gapY?: number;
  padding?: Padding;
  /** The size of a tile. Without it, a tile is as large as the largest child. */
  tileWidth?: number;
  tileHeight?: number;
  /** The place of a child within its tile. */
  horizontal?: Exclude<Align, 'justify'>;
  vertical?: Exclude<Align, 'justify'>;
}

interface Grid {
  children: DisplayObject[];
  columns: number;
  lines: number;
  width: number;
  height: number;
}

/** Places the visible children in tiles of equal size. */
export class TileLayout implements Layout {
  constructor(private readonly options: TileOptions = {}) {}

  measure(group: Group, width: number): Size {
    const { gapX = 0, gapY = 0, padding = {} } = this.options;
    const grid = this.divide(group, width);
    const { columns, lines } = grid;
    return {
      width: (padding.left ?? 0) + columns * grid.width + Math.max(0, columns - 1) * gapX + (padding.right ?? 0),
      height: (padding.top ?? 0) + lines * grid.height + Math.max(0, lines - 1) * gapY + (padding.bottom ?? 0),
    };
  }

  arrange(group: Group, width: number): void {
    const { gapX = 0, gapY = 0, padding = {}, rows, horizontal, vertical } = this.options;
    for (const child of group.children) {
      relax(child, ACROSS);
      relax(child, DOWN);
    }
    const grid = this.divide(group, width);
    grid.children.forEach((child, i) => {
      const column = rows ? Math.floor(i / rows) : i % grid.columns;
      const line = rows ? i % rows : Math.floor(i / grid.columns);
      const x = (padding.left ?? 0) + column * (grid.width + gapX);
      const y = (padding.top ?? 0) + line * (grid.height + gapY);
      const across = spanOf(child, ACROSS);
      const down = spanOf(child, DOWN);
      place(child, ACROSS, x + (grid.width - across.length) * shareBefore(horizontal), across);
      place(child, DOWN, y + (grid.height - down.length) * shareBefore(vertical), down);
    });
  }

  private divide(group: Group, room: number): Grid {
    const { gapX = 0, padding = {}, rows } = this.options;
    const children = group.children.filter((child) => child.visible);
    let { tileWidth: width = 0, tileHeight: height = 0 } = this.options;
    for (const child of children) {
      if (this.options.tileWidth === undefined) width = Math.max(width, spanOf(child, ACROSS).length);
      if (this.options.tileHeight === undefined) height = Math.max(height, spanOf(child, DOWN).length);
    }
    const count = children.length;
    if (rows) return { children, columns: Math.ceil(count / rows), lines: Math.min(count, rows), width, height };
    const inside = room - (padding.left ?? 0) - (padding.right ?? 0);
    // 0.01 is added because of rounding errors, so that three tiles fit into the width of three tiles.
    const fitting = Number.isNaN(room) ? count : Math.floor((inside + gapX + 0.01) / (width + gapX || 1));
    const columns = Math.max(1, this.options.columns ?? fitting);
    return { children, columns: Math.min(columns, count), lines: Math.ceil(count / columns), width, height };
  }
}
