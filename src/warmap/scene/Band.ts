import { MapType } from '#core/const/MapType';
import { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';
import { MapVo } from '../tile/MapVo';
import { MapGridView } from './MapGridView';
import { ReusedViews } from './ReusedViews';
import type { TileLabel } from './sceneParts';

const PICTURES_AT_ONCE = 3;
const LABELS_AT_ONCE = 8;

/** What stands on some rows of tiles, from one side of the view to the other. */
export class Band {
  readonly pictures = new Layer();
  readonly labels = new Layer();
  /** By the tiles' rows: what stands further down covers what stands behind it. */
  private readonly rows: readonly ReusedViews<MapGridView>[];
  /** Most labels tell only a level. Those that have told more have more parts, which the layer would miss. */
  private plainLabels: ReusedViews<TileLabel> | null = null;
  private richLabels: ReusedViews<TileLabel> | null = null;

  constructor(rows: number) {
    this.rows = Array.from({ length: rows }, () => {
      return new ReusedViews(this.pictures.addChild(new Container()), () => new MapGridView(), PICTURES_AT_ONCE);
    });
  }

  picturesOf(row: number): ReusedViews<MapGridView> {
    return this.rows[row % this.rows.length];
  }

  labelsFor(tile: MapVo, make: () => TileLabel): ReusedViews<TileLabel> {
    if ((tile.isPointResourceType || tile.isMonsterType) && !tile.userName) {
      this.plainLabels ??= this.reuseLabels(make, { type: MapType.FARM });
      return this.plainLabels;
    }
    this.richLabels ??= this.reuseLabels(make, { type: MapType.PLAYER, userName: '?' });
    return this.richLabels;
  }

  private reuseLabels(make: () => TileLabel, sample: Partial<MapVo>): ReusedViews<TileLabel> {
    const tile = Object.assign(new MapVo(), sample);
    return new ReusedViews(this.labels, make, LABELS_AT_ONCE, (label) => {
      label.setTile(tile);
      label.clearGrid();
    });
  }
}
