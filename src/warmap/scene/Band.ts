import { MapType } from '#core/const/MapType';
import { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';
import { MapVo } from '../tile/MapVo';
import { MapGridView } from './MapGridView';
import { ReusedViews } from './ReusedViews';
import type { TileLabel } from './sceneParts';

const PICTURES_AT_ONCE = 3;
const LABELS_AT_ONCE = 8;
/**
 * How many views a band needs while the map is dragged: a quarter more than at rest. The view is about six patches
 * wide, and a drag adds another column, which may be fuller.
 */
const withSpares = (count: number) => Math.ceil(count * 1.25);

/** The pictures and labels of a few rows of tiles, across the whole width of the view. */
export class Band {
  readonly pictures = new Layer();
  readonly labels = new Layer();
  /** The pictures of each row of tiles. Lower rows are drawn later, so that they cover the rows behind them. */
  private readonly rows: readonly ReusedViews<MapGridView>[];
  /**
   * Labels that show only a level are kept apart from those that have shown more. The latter have more parts, and
   * changing parts makes the renderer rebuild the layer.
   */
  private readonly labelKinds: readonly ReusedViews<TileLabel>[];

  constructor(rows: number, makeLabel: (() => TileLabel) | null) {
    // Most rows have nothing to tap over their tiles, so the search for a touched object skips them. A label that gets
    // a mark changes this.
    this.labels.touchChildren = false;
    this.rows = Array.from({ length: rows }, () => {
      return new ReusedViews(this.pictures.addChild(new Container()), () => new MapGridView(), PICTURES_AT_ONCE);
    });
    const samples = [{ type: MapType.FARM }, { type: MapType.PLAYER, userName: '?' }];
    this.labelKinds = makeLabel ? samples.map((sample) => this.reuseLabels(makeLabel, sample)) : [];
  }

  get labelCount(): number {
    return this.labelKinds.reduce((sum, { inUse }) => sum + inUse, 0);
  }

  picturesOf(row: number): ReusedViews<MapGridView> {
    return this.rows[row % this.rows.length];
  }

  labelsFor(tile: MapVo): ReusedViews<TileLabel> | null {
    const isPlain = (tile.isPointResourceType || tile.isMonsterType) && !tile.userName;
    return this.labelKinds[isPlain ? 0 : 1] ?? null;
  }

  /**
   * Prepares some of the views that this band would need to show as much as `like` does. Returns false if it has
   * enough.
   */
  stockUp(like: Band): boolean {
    const grown = this.rows.filter((row, i) => row.stockUp(withSpares(like.rows[i].inUse) - row.inUse));
    if (grown.length) return true;
    return this.labelKinds.some((kind, i) => kind.stockUp(withSpares(like.labelKinds[i].inUse) - kind.inUse));
  }

  private reuseLabels(make: () => TileLabel, sample: Partial<MapVo>): ReusedViews<TileLabel> {
    const tile = Object.assign(new MapVo(), sample);
    return new ReusedViews(this.labels, make, LABELS_AT_ONCE, (label) => {
      label.setTile(tile);
      label.clearGrid();
    });
  }
}
