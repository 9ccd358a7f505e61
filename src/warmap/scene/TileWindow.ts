import { GameManager } from '#core/state/GameManager';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Layer } from '#engine/display/Layer';
import { betweenFrames } from '#engine/time/betweenFrames';
import { Clock } from '#engine/time/Clock';
import { EngineImage } from '#engine/ui/EngineImage';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapAreaType, MapConst, tileIdOf } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { Band } from './Band';
import type { MapGridView } from './MapGridView';
import { Patch, type PatchTile, ROWS, ShownTiles } from './Patch';
import type { ReusedViews } from './ReusedViews';
import { type MapRect, type MapScene, sceneParts } from './sceneParts';
import { tilePicture } from './tilePicture';

/** How far picture and label reach from the middle of a tile. Those of a nation's city are larger. */
const REACH = { side: 140, up: 150, down: 70 };
const CITY_REACH = { side: 330, up: 290, down: 200 };
const PICTURES_A_FRAME = 20;
/**
 * Labels are added over several frames: at least `least` in a frame, and more if they wouldn't all be there after
 * `frames`.
 */
const LABELS = { least: 12, frames: 12 };
/** The view counts as resting when it hasn't asked for tiles for this many milliseconds. */
const REST = 400;

export const isCity = (tile: MapVo | null) => Boolean(tile?.isCountryWarType || tile?.isRoyalBattleType);

/** The area in which the middle of a tile has to lie, so that its picture or its label can reach into the rectangle. */
const around = ({ left, top, right, bottom }: MapRect, { side, up, down }: typeof REACH): MapRect => ({
  left: left - side,
  top: top - down,
  right: right + side,
  bottom: bottom + up,
});

/**
 * The pictures, labels and ground blocks of the tiles near the view. Only a few change in each frame. They are reused
 * for other tiles without leaving their layers, since the renderer rebuilds a layer when a member leaves it.
 */
export class TileWindow {
  readonly gGroundBlockLayer = new Layer();
  /** The pictures and the labels. Both have a layer for each row of patches, and lower rows cover higher ones. */
  readonly gMapGridLayer = new Container();
  readonly gMapUIGridLayer = new Container();

  private readonly store = WarfareMapManager.getInstance();
  private readonly patches = new Map<number, Patch>();
  /** Patches that are to be updated. The last one in the list comes first. */
  private queue: Patch[] = [];
  private unlabelled: PatchTile[] = [];
  private updatedAt = 0;
  private readonly bands = new Map<number, Band>();
  private readonly idleBands: Band[] = [];
  private readonly gGroundBlockCache: EngineImage[] = [];

  constructor(private readonly scene: MapScene) {
    this.gGroundBlockLayer.touchChildren = this.gMapGridLayer.touchChildren = false;
  }

  getCurMapGridByPos(x: number, y: number): DisplayObject | null {
    return this.patches.get(Patch.idAt(x, y))?.cells.get(tileIdOf(x, y))?.picture ?? null;
  }

  /** Shows the tiles that reach into the rectangle, and removes those that are far from it. */
  update(rect: MapRect): void {
    const wanted = new Map<Patch, number>();
    const want = (scope: number) => (column: number, row: number) => wanted.set(this.patchAt(column, row), scope);
    Patch.eachIn(around(rect, CITY_REACH), want(ShownTiles.CITIES));
    Patch.eachIn(around(rect, REACH), want(ShownTiles.ALL));
    for (const patch of this.patches.values()) {
      const scope = wanted.get(patch) ?? ShownTiles.NOTHING;
      patch.isStale ||= scope !== patch.scope;
      patch.scope = scope;
    }
    const [midX, midY] = [(rect.left + rect.right) / 2, (rect.top + rect.bottom) / 2];
    // Patches that leave the view come first, since the new ones reuse their pictures.
    const placeOf = (patch: Patch) => (patch.scope ? patch.distanceTo(midX, midY) : -1);
    this.queue = [...this.patches.values()].filter(({ isStale }) => isStale);
    this.queue.sort((a, b) => placeOf(b) - placeOf(a));
    this.updatedAt = Clock.getInstance().ran;
    betweenFrames(this.work);
  }

  /** Call this when the store has changed. The next update then checks all tiles. */
  outdate(): void {
    for (const patch of this.patches.values()) patch.isStale = true;
  }

  /** Call this for tiles that have appeared or gone. Other changes of a tile are reported by its record. */
  outdateTiles(tiles: Iterable<MapVo>): void {
    // On merged servers, a city's owner also changes the ground around the city, so all tiles are checked.
    if (GameManager.getInstance().isMergeServer) this.outdate();
    for (const { posX, posY } of tiles) {
      const patch = this.patches.get(Patch.idAt(posX, posY));
      if (patch) patch.isStale = true;
    }
  }

  /** Updates the labels of these tiles. Needed where a label shows something that isn't in the tile's record. */
  refresh(isMeant: (tile: MapVo) => boolean): void {
    for (const { cells } of this.patches.values()) {
      for (const { tile } of cells.values()) if (tile && isMeant(tile)) tile.dispatchEventWith(MapVo.MAP_VO_UPDATE);
    }
  }

  clear(): void {
    for (const patch of this.patches.values()) this.drop(patch);
    this.queue = [];
    this.unlabelled = [];
  }

  private patchAt(column: number, row: number): Patch {
    const id = Patch.idOf(column, row);
    const patch = this.patches.get(id) ?? new Patch(column, row);
    this.patches.set(id, patch);
    return patch;
  }

  private readonly work = (): void => {
    if (this.queue.length || this.unlabelled.length) this.showSome();
    else if (Clock.getInstance().ran - this.updatedAt > REST && !this.stockUp()) return;
    betweenFrames(this.work);
  };

  /**
   * Makes views in advance while the map rests, so that the next drag needn't make them. Returns false when there are
   * enough.
   */
  private stockUp(): boolean {
    const bands = [...this.bands.values()];
    if (!bands.length) return false;
    const fullest = bands.reduce((best, band) => (band.labelCount > best.labelCount ? band : best));
    if (!this.idleBands.length) this.idle(this.makeBand());
    return bands.some((band) => band.stockUp(band)) || this.idleBands[0].stockUp(fullest);
  }

  private showSome(): void {
    this.labelSome();
    for (let changed = 0; changed < PICTURES_A_FRAME && this.queue.length; ) {
      const patch = this.queue.pop() as Patch;
      if (patch.scope) changed += this.look(patch);
      else this.drop(patch);
    }
  }

  /** Shows the patch as the store has it now, and returns how many of its tiles have changed. */
  private look(patch: Patch): number {
    let changed = 0;
    patch.isStale = false;
    patch.eachTile((x, y) => {
      if (!this.store.checkIsInScreenScope(x, y)) return;
      const tile = this.store.getScopeMapVo(x, y);
      const isShown = patch.scope === ShownTiles.ALL || isCity(tile);
      const camp = isShown ? this.groundCampOf(x, y, tile) : 0;
      const known = patch.cells.get(tileIdOf(x, y));
      if (isShown && known?.tile === tile && known.camp === camp) return;
      const isBare = !isShown || (!tile && !camp && !this.store.getItemResName(x, y));
      if (isBare && !known) return;
      changed++;
      if (known) this.release(known);
      if (!isBare) this.add(patch, x, y, tile, camp);
    });
    return changed;
  }

  private drop(patch: Patch): void {
    for (const cell of patch.cells.values()) this.release(cell);
    this.patches.delete(Patch.idOf(patch.column, patch.row));
    const band = this.bands.get(patch.row);
    if (band && ![...this.patches.values()].some(({ row }) => row === patch.row)) {
      this.bands.delete(patch.row);
      this.idle(band);
    }
  }

  /** Only the royal area of a merged server shows who holds its ground. */
  private groundCampOf(x: number, y: number, tile: MapVo | null): number {
    const { store } = this;
    if (!GameManager.getInstance().isMergeServer) return 0;
    if (store.getMapAreaConfByGridPos(x, y)?.type !== MapAreaType.CITY_HUANG) return 0;
    if (tile && isCity(tile)) return tile.camp;
    const town = store.getCityPosByOutConf(x, y);
    return (town ? store.getMapVo(town.next_x, town.next_y)?.camp : store.getMapSeizeVo(x, y)?.seizeCamp) ?? 0;
  }

  private add(patch: Patch, x: number, y: number, tile: MapVo | null, camp: number): void {
    const redraw = () => {
      this.picture(cell);
      if (!cell.awaitsLabel) this.label(cell);
    };
    const views = { picture: null, label: null, labels: null, block: null };
    const cell: PatchTile = { patch, x, y, tile, camp, ...views, awaitsLabel: true, redraw };
    patch.cells.set(tileIdOf(x, y), cell);
    tile?.addEventListener(MapVo.MAP_VO_UPDATE, redraw);
    this.picture(cell);
    this.unlabelled.push(cell);
  }

  private labelSome(): void {
    const { unlabelled } = this;
    const share = Math.max(LABELS.least, unlabelled.length / LABELS.frames);
    let count = 0;
    let at = 0;
    for (; at < unlabelled.length && count < share; at++) {
      const cell = unlabelled[at];
      // The tile may have left the view since it was put into the queue.
      if (!cell.awaitsLabel) continue;
      cell.awaitsLabel = false;
      this.label(cell);
      if (cell.label) count++;
    }
    unlabelled.splice(0, at);
  }

  private picture(cell: PatchTile): void {
    const { x, y, tile, camp } = cell;
    const look = tilePicture(x, y, tile);
    if (look) {
      cell.picture ??= this.picturesFor(cell).take();
      cell.picture.showTile(x, y, look);
    } else this.dropPicture(cell);

    if (camp && !cell.block) {
      cell.block = this.gGroundBlockLayer.addChild(this.gGroundBlockCache.pop() ?? new EngineImage());
      const corner = MapConst.getPixelByGridPos(x, y);
      cell.block.position.set(corner.x, corner.y);
      cell.block.source = `mapScene_json.ground_block_${camp}_png`;
    }
  }

  private picturesFor(cell: PatchTile): ReusedViews<MapGridView> {
    return this.bandOf(cell).picturesOf(cell.x + cell.y + 1);
  }

  private bandOf({ patch: { row } }: PatchTile): Band {
    let band = this.bands.get(row);
    if (!band) {
      band = this.idleBands.pop() ?? this.makeBand();
      this.put(band, this.idleBands.length + [...this.bands.keys()].filter((other) => other < row).length);
      this.bands.set(row, band);
    }
    return band;
  }

  private makeBand(): Band {
    const { makeLabel } = sceneParts;
    return new Band(ROWS, makeLabel && (() => makeLabel(this.scene)));
  }

  private idle(band: Band): void {
    this.idleBands.push(band);
    this.put(band, 0);
  }

  /** Puts the band's layers at this place. Unused bands lie below all others. */
  private put({ pictures, labels }: Band, index: number): void {
    this.gMapGridLayer.addChildAt(pictures, index);
    this.gMapUIGridLayer.addChildAt(labels, index);
  }

  private label(cell: PatchTile): void {
    const { x, y, tile } = cell;
    if (!tile || tile.isSpaceType || tile.isOutskirtsType) this.dropLabel(cell);
    else if (!cell.label) {
      const corner = MapConst.getPixelByGridPos(x, y);
      cell.labels = this.bandOf(cell).labelsFor(tile);
      cell.label = cell.labels?.take() ?? null;
      cell.label?.position.set(corner.x, corner.y);
      cell.label?.setTile(tile);
    }
  }

  private release(cell: PatchTile): void {
    cell.patch.cells.delete(tileIdOf(cell.x, cell.y));
    cell.awaitsLabel = false;
    cell.tile?.removeEventListener(MapVo.MAP_VO_UPDATE, cell.redraw);
    this.dropPicture(cell);
    this.dropLabel(cell);
    cell.block?.removeFromParent();
    if (cell.block) this.gGroundBlockCache.push(cell.block);
    cell.block = null;
  }

  private dropPicture(cell: PatchTile): void {
    if (cell.picture) this.picturesFor(cell).giveBack(cell.picture);
    cell.picture = null;
  }

  private dropLabel(cell: PatchTile): void {
    cell.label?.clearGrid();
    if (cell.label) cell.labels?.giveBack(cell.label);
    cell.label = null;
  }
}
