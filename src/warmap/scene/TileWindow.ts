import { GameManager } from '#core/state/GameManager';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { Image } from '#engine/ui/Image';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapAreaType, MapConst } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { MapGridView } from './MapGridView';
import { PatchedLayer } from './PatchedLayer';
import { type MapRect, type MapScene, sceneParts, type TileLabel } from './sceneParts';
import { tilePicture } from './tilePicture';

const { GRID_WIDTH, GRID_HEIGHT, TOTAL_ROW } = MapConst;
/** How far picture and label reach from the middle of a tile, and those of a nation's city. */
const REACH = { side: 140, up: 150, down: 70 };
const CITY_REACH = { side: 330, up: 290, down: 200 };
/** In one frame their pictures, in the next their labels: each layer that changes is batched anew. */
const TILES_IN_TWO_FRAMES = 24;

/** A tile that has something to show. */
interface Cell {
  readonly x: number;
  readonly y: number;
  /** The number of the last update that wanted it. */
  seen: number;
  /** From the middle of the view, when it was queued. */
  distance: number;
  isQueued: boolean;
  tile: MapVo | null;
  camp: number;
  picture: MapGridView | null;
  label: TileLabel | null;
  block: Image | null;
  readonly redraw: () => void;
}

const idOf = (x: number, y: number) => x * TOTAL_ROW + y;
const isCity = (tile: MapVo | null) => Boolean(tile?.isCountryWarType || tile?.isRoyalBattleType);

function reaches(rect: MapRect, px: number, py: number, { side, up, down }: typeof REACH): boolean {
  return px + side > rect.left && px - side < rect.right && py + down > rect.top && py - up < rect.bottom;
}

function renderGroup(): Container {
  const layer = new Container();
  layer.isRenderGroup = true;
  return layer;
}

/** The pictures, labels and ground blocks of the tiles near the view. They are pooled, and built a few in a frame. */
export class TileWindow {
  readonly gGroundBlockLayer = renderGroup();
  readonly gMapGridLayer = renderGroup();
  readonly gMapUIGridLayer = Object.assign(new PatchedLayer(), { isRenderGroup: true });

  private readonly store = WarfareMapManager.getInstance();
  private readonly cells = new Map<number, Cell>();
  /** The nearest is the last. */
  private queue: Cell[] = [];
  /** Those whose pictures came in the last frame. */
  private unlabelled: Cell[] = [];
  private updates = 0;
  private readonly gGridCache: MapGridView[] = [];
  private readonly gUIGridCache: TileLabel[] = [];
  private readonly gGroundBlockCache: Image[] = [];

  constructor(private readonly scene: MapScene) {}

  getCurMapGridByPos(x: number, y: number): DisplayObject | null {
    return this.cells.get(idOf(x, y))?.picture ?? null;
  }

  /** Shows what reaches into the rectangle as the store has it now, and nothing else. */
  update(rect: MapRect): void {
    const seen = ++this.updates;
    const [midX, midY] = [(rect.left + rect.right) / 2, (rect.top + rect.bottom) / 2];
    // The middles of tiles lie on rows of one x + y, in every second column of x − y.
    const lastRow = Math.floor((2 * (rect.bottom + CITY_REACH.up)) / GRID_HEIGHT);
    const firstColumn = Math.floor((2 * (rect.left - CITY_REACH.side)) / GRID_WIDTH) - TOTAL_ROW;
    const lastColumn = Math.floor((2 * (rect.right + CITY_REACH.side)) / GRID_WIDTH) - TOTAL_ROW;
    for (let row = Math.floor((2 * (rect.top - CITY_REACH.down)) / GRID_HEIGHT) - 1; row <= lastRow; row++) {
      for (let column = firstColumn + ((row + firstColumn) & 1); column <= lastColumn; column += 2) {
        const px = ((column + TOTAL_ROW) * GRID_WIDTH) / 2;
        const py = ((row + 1) * GRID_HEIGHT) / 2;
        const cell = this.visit((row + column) / 2, (row - column) / 2, reaches(rect, px, py, REACH));
        if (!cell) continue;
        cell.seen = seen;
        cell.distance = Math.abs(px - midX) + Math.abs(py - midY);
      }
    }
    for (const cell of this.cells.values()) if (cell.seen !== seen) this.remove(cell);
    this.gMapUIGridLayer.dropEmptyPatches();
    this.queue = this.queue.filter(({ isQueued }) => isQueued).sort((a, b) => b.distance - a.distance);
    if (this.queue.length) Clock.getInstance().addFrame(this.work, this);
  }

  /** Their labels show more than their records hold. */
  refreshCities(): void {
    for (const { tile } of this.cells.values()) if (isCity(tile)) tile?.dispatchEventWith(MapVo.MAP_VO_UPDATE);
  }

  clear(): void {
    for (const cell of this.cells.values()) this.remove(cell);
    this.queue = [];
    this.unlabelled = [];
    Clock.getInstance().removeFrame(this.work, this);
  }

  /** The tile's cell, queued if it is new or out of date; null when the tile has nothing to show. */
  private visit(x: number, y: number, isNear: boolean): Cell | null {
    if (!this.store.checkIsInScreenScope(x, y)) return null;
    const tile = this.store.getScopeMapVo(x, y);
    if (!isNear && !isCity(tile)) return null;
    const camp = this.groundCampOf(x, y, tile);
    const known = this.cells.get(idOf(x, y));
    if (known?.tile === tile && known.camp === camp) return known;
    if (!tile && !camp && !this.store.getItemResName(x, y)) return null;
    const cell = known ?? this.add(x, y);
    this.release(cell);
    cell.tile = tile;
    cell.camp = camp;
    tile?.addEventListener(MapVo.MAP_VO_UPDATE, cell.redraw);
    if (!cell.isQueued) this.queue.push(cell);
    cell.isQueued = true;
    return cell;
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

  private add(x: number, y: number): Cell {
    const views = { picture: null, label: null, block: null };
    const redraw = () => cell.isQueued || this.draw(cell);
    const cell: Cell = { x, y, seen: 0, distance: 0, isQueued: false, tile: null, camp: 0, ...views, redraw };
    this.cells.set(idOf(x, y), cell);
    return cell;
  }

  private remove(cell: Cell): void {
    this.release(cell);
    cell.isQueued = false;
    this.cells.delete(idOf(cell.x, cell.y));
  }

  private work(): void {
    const pictured = this.unlabelled;
    this.unlabelled = [];
    if (pictured.length) {
      // Meanwhile a tile may have left the view, or have been queued again.
      for (const cell of pictured)
        if (!cell.isQueued && this.cells.get(idOf(cell.x, cell.y)) === cell) this.label(cell);
    } else {
      while (this.queue.length && this.unlabelled.length < TILES_IN_TWO_FRAMES) {
        const cell = this.queue.pop() as Cell;
        cell.isQueued = false;
        this.picture(cell);
        this.unlabelled.push(cell);
      }
    }
    if (!this.queue.length && !this.unlabelled.length) Clock.getInstance().removeFrame(this.work, this);
  }

  private draw(cell: Cell): void {
    this.picture(cell);
    this.label(cell);
  }

  private picture(cell: Cell): void {
    const { x, y, tile, camp } = cell;
    const look = tilePicture(x, y, tile);
    if (look) {
      cell.picture ??= this.gGridCache.pop() ?? new MapGridView();
      cell.picture.showTile(x, y, look);
      if (!cell.picture.parent) this.stand(cell.picture);
    } else this.dropPicture(cell);

    if (camp && !cell.block) {
      cell.block = this.gGroundBlockLayer.addChild(this.gGroundBlockCache.pop() ?? new Image());
      const corner = MapConst.getPixelByGridPos(x, y);
      cell.block.position.set(corner.x, corner.y);
      cell.block.source = `mapScene_json.ground_block_${camp}_png`;
    }
  }

  private label(cell: Cell): void {
    const { x, y, tile } = cell;
    if (!tile || tile.isSpaceType || tile.isOutskirtsType) this.dropLabel(cell);
    else if (!cell.label && sceneParts.makeLabel) {
      cell.label = this.gUIGridCache.pop() ?? sceneParts.makeLabel(this.scene);
      const corner = MapConst.getPixelByGridPos(x, y);
      cell.label.position.set(corner.x, corner.y);
      this.gMapUIGridLayer.put(cell.label).setTile(tile);
    }
  }

  /** What stands further down covers what stands behind it. */
  private stand(picture: MapGridView): void {
    const { children } = this.gMapGridLayer;
    let at = children.length;
    while (at > 0 && children[at - 1].y > picture.y) at--;
    this.gMapGridLayer.addChildAt(picture, at);
  }

  private release(cell: Cell): void {
    cell.tile?.removeEventListener(MapVo.MAP_VO_UPDATE, cell.redraw);
    this.dropPicture(cell);
    this.dropLabel(cell);
    cell.block = giveBack(cell.block, this.gGroundBlockCache);
  }

  private dropPicture(cell: Cell): void {
    cell.picture = giveBack(cell.picture, this.gGridCache);
  }

  private dropLabel(cell: Cell): void {
    cell.label?.clearGrid();
    cell.label = giveBack(cell.label, this.gUIGridCache);
  }
}

function giveBack<View extends DisplayObject>(view: View | null, pool: View[]): null {
  view?.removeFromParent();
  if (view) pool.push(view);
  return null;
}
