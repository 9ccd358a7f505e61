import { MapType } from '#core/const/MapType';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';

export interface TilePicture {
  readonly source: string;
  /**
   * The picture's point that lies on the tile's middle. If null, the picture is centred and ends a little below the
   * middle.
   */
  readonly offset: MapPoint | null;
}

const FAMOUS_BOSS = { frame: 'pointRes_famousBoss', source: 'pointRes_json.pointRes_famousBoss_png' };
const FIELD_BOSS = { frame: 'pointRes_fieldBoss', source: 'pointRes_json.pointRes_fieldBoss_png' };

/** Forts have no frames of their own: they look like a plain town. */
function pictureOf(tile: MapVo): ReturnType<typeof MapConst.getTilePicture> {
  if (tile.isFamousBossType) return FAMOUS_BOSS;
  if (tile.isFieldBossType) return FIELD_BOSS;
  if (tile.isUnionFortType) return MapConst.getTilePicture(MapType.CITY_RES, 0, tile.camp);
  return MapConst.getTilePicture(tile.type, tile.level, tile.camp, tile.mainCitySkin);
}

/** The picture of what is on a tile. For an empty tile, this is a decoration such as a tree, or null. */
export function tilePicture(x: number, y: number, tile: MapVo | null): TilePicture | null {
  if (tile?.specialResourceVo) {
    return {
      source: `specialResource_json.${MapConst.getSpecialResourceUrl(tile.specialResourceVo.resType)}`,
      offset: null,
    };
  }
  if (tile && !tile.isSpaceType) {
    const picture = pictureOf(tile);
    return picture && { source: picture.source, offset: MapConst.getPointResOffset(picture.frame) };
  }
  const frame = WarfareMapManager.getInstance().getItemResName(x, y);
  return frame ? { source: `pointRes_json.${frame}_png`, offset: MapConst.getPointResOffset(frame) } : null;
}
