import type { StageSize } from '#core/util/GameUtil';

export const TILE_SIZE = 512;

/** The range of tiles around the middle of the screen. It may reach beyond the scene. */
export class TileMapData {
  width = 0;
  height = 0;
  colNum = 0;
  rowNum = 0;
  curCol = 0;
  curRow = 0;
  minCol = 0;
  maxCol = 0;
  minRow = 0;
  maxRow = 0;

  init(width: number, height: number): void {
    this.width = width;
    this.height = height;
    this.colNum = Math.ceil(width / TILE_SIZE);
    this.rowNum = Math.ceil(height / TILE_SIZE);
  }

  /** Works out the range for a place of the camera, in the view's coordinates. */
  updateCameraPos(x: number, y: number, fov: number, { stageWidth, stageHeight }: StageSize): void {
    const halfX = Math.ceil((Math.ceil((stageWidth * fov) / TILE_SIZE) + 1) / 2);
    const halfY = Math.ceil((Math.ceil((stageHeight * fov) / TILE_SIZE) + 1) / 2);
    this.curCol = Math.round(Math.floor(fov * x) / TILE_SIZE);
    this.curRow = Math.round(Math.floor(fov * y) / TILE_SIZE);
    this.minCol = this.curCol - halfX;
    this.maxCol = this.curCol + halfX;
    this.minRow = this.curRow - halfY;
    this.maxRow = this.curRow + halfY;
  }

  holds(col: number, row: number): boolean {
    return col >= this.minCol && col <= this.maxCol && row >= this.minRow && row <= this.maxRow;
  }

  getTileCurResNames(withMini = false): string[] {
    const names = withMini ? ['mini_map_jpg'] : [];
    for (let col = this.minCol; col <= this.maxCol; col++) {
      for (let row = this.minRow; row <= this.maxRow; row++) {
        names.push(`${this.getResIndex(row, this.rowNum)}_${this.getResIndex(col, this.colNum)}_jpg`);
      }
    }
    return names;
  }

  /** The index of the picture for a tile. Beyond the scene's edges the pictures repeat. */
  getResIndex(index: number, count: number): number {
    return ((index % count) + count) % count;
  }
}
