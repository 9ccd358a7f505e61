import { Image } from '#core/picture/Image';
import { FrameTimer } from '#core/time/FrameTimer';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TILE_SIZE, TileMapData } from './TileMapData';

export const tileUrl = (prefix: string, col: number, row: number): string => `${prefix}${row}_${col}.jpg`;
export const miniMapUrl = (prefix: string): string => `${prefix}mini_map.jpg`;

class TileBitmap extends Image {
  /** The tile's place. It may lie outside the scene. */
  col = 0;
  row = 0;
  url = '';

  /**
   * Sets the tile's place. It shows nothing until its new picture is loaded, since the old one belongs to another
   * place.
   */
  init(col: number, row: number, url: string): void {
    this.col = col;
    this.row = row;
    this.url = url;
    this.reset();
  }

  startLoad(): void {
    this.loadByURL(this.url);
  }
}

/** A small picture of the whole ground, stretched to the size of the ground. */
class TileMiniBitmap extends Image {
  init(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  startLoad(prefix: string): void {
    this.loadByURL(miniMapUrl(prefix));
  }
}

/**
 * A large ground. Only the tiles around the camera are loaded. Where one is missing, a small picture of the whole
 * ground shows.
 */
export class TileMap extends Container {
  static readonly TITLE_WIDTH = TILE_SIZE;
  static readonly TITLE_HEIGHT = TILE_SIZE;

  stopUpdatePos = false;
  private gPreUrl = '';
  private readonly mMiniMap = this.addChild(new TileMiniBitmap());
  private readonly mCurData = new TileMapData();
  private mTileNodes: TileBitmap[] = [];
  private readonly mTileNodeCaches: TileBitmap[] = [];
  /** The tiles whose pictures aren't loaded yet, the nearest last. */
  private waiting: TileBitmap[] = [];
  private mCameraFov = 1;
  private mX = 0;
  private mY = 0;
  /** Whether the present tiles match `mCurData`. */
  private mIsOldMap = false;

  init(prefix: string, width: number, height: number, hasMini = false): void {
    this.gPreUrl = prefix;
    this.width = width;
    this.height = height;
    this.mIsOldMap = false;
    this.mCurData.init(width, height);
    this.mMiniMap.init(width, height).visible = hasMini;
    if (hasMini) this.mMiniMap.startLoad(prefix);
  }

  setCameraFov(fov: number, redraw = true): void {
    if (fov === this.mCameraFov) return;
    const ratio = this.mCameraFov / fov;
    this.mX = Math.floor(ratio * this.mX);
    this.mY = Math.floor(ratio * this.mY);
    this.mCameraFov = fov;
    this.mIsOldMap = false;
    if (redraw) this.updateCameraPos(this.mX, this.mY);
  }

  updateCameraPos(x: number, y: number): void {
    if (this.stopUpdatePos) return;
    const data = this.mCurData;
    const { curCol, curRow } = data;
    this.mX = x;
    this.mY = y;
    data.updateCameraPos(x, y, this.mCameraFov, GameUtil);
    if (this.mIsOldMap && curCol === data.curCol && curRow === data.curRow) return;
    this.mIsOldMap = true;
    this.fillWindow();
  }

  getTileCurResNames(includeTiles = true): string[] {
    const tiles = includeTiles ? this.mTileNodes.map(({ url }) => url) : [];
    return this.mMiniMap.visible ? [...tiles, this.mMiniMap.resName] : tiles;
  }

  dispose(): void {
    FrameTimer.remove(this);
    for (const tile of [...this.mTileNodes.splice(0), ...this.mTileNodeCaches.splice(0)])
      this.removeChild(tile).dispose();
    this.mMiniMap.dispose();
  }

  private fillWindow(): void {
    const { mCurData: data, mTileNodeCaches: spare } = this;
    spare.push(...this.mTileNodes.filter(({ col, row }) => !data.holds(col, row)));
    this.mTileNodes = this.mTileNodes.filter(({ col, row }) => data.holds(col, row));
    for (let col = data.minCol; col <= data.maxCol; col++) {
      for (let row = data.minRow; row <= data.maxRow; row++) {
        if (this.mTileNodes.some((tile) => tile.col === col && tile.row === row)) continue;
        this.place(spare.pop() ?? this.addChild(new TileBitmap()), col, row);
      }
    }
    for (const tile of spare) tile.visible = false;
    const distance = ({ col, row }: TileBitmap) => Math.hypot(col + 0.5 - data.curCol, row + 0.5 - data.curRow);
    this.waiting = this.mTileNodes.filter(({ resName }) => !resName).sort((a, b) => distance(b) - distance(a));
    if (this.waiting.length) FrameTimer.add(1, this.waiting.length, this, this.loadNext);
  }

  private place(tile: TileBitmap, col: number, row: number): void {
    const { mCurData: data } = this;
    const resCol = data.getResIndex(col, data.colNum);
    const resRow = data.getResIndex(row, data.rowNum);
    tile.init(col, row, tileUrl(this.gPreUrl, resCol, resRow));
    tile.visible = true;
    tile.x = Math.floor(col / data.colNum) * data.width + resCol * TILE_SIZE;
    tile.y = Math.floor(row / data.rowNum) * data.height + resRow * TILE_SIZE;
    if (ResourceManager.getInstance().get(tile.url)) tile.startLoad();
    this.mTileNodes.push(tile);
  }

  /**
   * Loads one tile per frame. A drag brings a whole row of tiles at once, which would take too long in a single frame.
   */
  private loadNext(): void {
    this.waiting.pop()?.startLoad();
  }
}
