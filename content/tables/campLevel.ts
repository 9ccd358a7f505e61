/*
 * Gives each camp a row per level, keyed by id × 100 + level. At level 5, `capacity` is 7000 and
 * `soldier_lvl` is 2.
 */
import type { CampLevelRow } from '#city/camp/CampManager';
import { CAMP_BUILDING_ID_ARRAY } from '#core/const/MainCityMapId';
import { LEVELS } from '../city/economy';

const rowOf = (build_id: number, level: number): CampLevelRow => ({
  build_id,
  taget_lv: level,
  capacity: 2000 + 1000 * level,
  recruit_num: 400 + 100 * level,
  soldier_lvl: Math.ceil(level / 4),
});

export default Object.fromEntries(
  CAMP_BUILDING_ID_ARRAY.flatMap((id) => LEVELS.map((level) => [id * 100 + level, rowOf(id, level)])),
);
