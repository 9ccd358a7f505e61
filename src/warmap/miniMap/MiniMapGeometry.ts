import type { MapAreaRow } from '../store/configs';
import { MapConst, type MapPoint } from '../tile/MapConst';

const { GRID_WIDTH, GRID_HEIGHT, TOTAL_ROW, TOTAL_COL } = MapConst;

type TileBounds = Pick<MapAreaRow, 'x1' | 'y1' | 'x2' | 'y2'>;

export const WHOLE_MAP: TileBounds = { x1: 0, y1: 0, x2: TOTAL_ROW - 1, y2: TOTAL_COL - 1 };

export const isWithin = ({ x1, y1, x2, y2 }: TileBounds, x: number, y: number): boolean =>
  x >= x1 && x <= x2 && y >= y1 && y <= y2;

/**
 * Converts between tiles and a minimap's pixels. A square of tiles appears as a diamond, whose corners touch the
 * middles of the minimap's sides.
 */
export class MiniMapGeometry {
  /** How many of the minimap's pixels are one pixel of the map. */
  readonly ratioW: number;
  readonly ratioH: number;
  /** The corner of the box around the tiles, in the map's pixels. */
  readonly startX: number;
  readonly startY: number;

  constructor(
    private readonly bounds: TileBounds,
    readonly width: number,
    readonly height: number,
  ) {
    const { x1, y1, x2, y2 } = bounds;
    this.ratioW = width / ((x2 - x1 + 1) * GRID_WIDTH);
    this.ratioH = height / ((y2 - y1 + 1) * GRID_HEIGHT);
    this.startX = MapConst.getPixelByGridPos(x1, y2).x;
    this.startY = MapConst.getPixelByGridPos(x1, y1).y;
  }

  has(x: number, y: number): boolean {
    return isWithin(this.bounds, x, y);
  }

  /** The tile's middle, in the minimap's pixels. */
  pointOf(x: number, y: number): MapPoint {
    const pixel = MapConst.getCentreByGridPos(x, y);
    return { x: (pixel.x - this.startX) * this.ratioW, y: (pixel.y - this.startY) * this.ratioH };
  }

  /** The tile at a point. In the minimap's corners it lies outside the area. */
  tileAt({ x, y }: MapPoint): MapPoint {
    return MapConst.getGridPosByPixel(x / this.ratioW + this.startX, y / this.ratioH + this.startY);
  }
}
