import { MapType } from '#core/const/MapType';
import { Container } from '#engine/display/Container';
import { Layer } from '#engine/display/Layer';
import { MapVo } from '../tile/MapVo';
import { MapGridView } from './MapGridView';
import { ReusedViews } from './ReusedViews';
import type { TileLabel } from './sceneParts';

const PICTURES_AT_ONCE = 3;
const LABELS_AT_ONCE = 8;
/** As many as a band shows at rest, and another column of patches: the view is about six wide, and some are fuller. */
const withSpares = (count: number) => Math.ceil(count * 1.25);

/** What stands on some rows of tiles, from one side of the view to the other. */
export class Band {
  readonly pictures = new Layer();
  readonly labels = new Layer();
  /** By the tiles' rows: what stands further down covers what stands behind it. */
  private readonly rows: readonly ReusedViews<MapGridView>[];
  /** Most labels tell only a level. Those that have told more have more parts, which the layer would miss. */
  private readonly labelKinds: readonly ReusedViews<TileLabel>[];

  constructor(rows: number, makeLabel: (() => TileLabel) | null) {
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

  /** Makes some of what it lacks to show as much as the other does now, or will soon; false if it lacks nothing. */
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
