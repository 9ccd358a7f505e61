import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';

export interface TilePicture {
  readonly source: string;
  /** The point that stands on the tile's middle. Null: it is centred, with its foot a little below. */
  readonly offset: MapPoint | null;
}

/** What stands on a tile, or grows there when it is empty; null for bare ground. */
export function tilePicture(x: number, y: number, tile: MapVo | null): TilePicture | null {
  if (tile?.specialResourceVo) {
    return {
      source: `specialResource_json.${MapConst.getSpecialResourceUrl(tile.specialResourceVo.resType)}`,
      offset: null,
    };
  }
  if (tile && !tile.isSpaceType) {
    const picture = MapConst.getTilePicture(tile.type, tile.level, tile.camp, tile.mainCitySkin);
    return picture && { source: picture.source, offset: MapConst.getPointResOffset(picture.frame) };
  }
  const frame = WarfareMapManager.getInstance().getItemResName(x, y);
  return frame ? { source: `pointRes_json.${frame}_png`, offset: MapConst.getPointResOffset(frame) } : null;
}
