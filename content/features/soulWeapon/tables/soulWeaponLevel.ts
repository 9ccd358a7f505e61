/*
 * Builds the ten levels of every soul weapon. Costs and gains depend on the level alone, so all
 * weapons grow alike.
 */
import { ColorType } from '#core/color/ColorType';
import { AttType } from '#core/const/AttType';
import { MaterialType } from '#hero/config/materials';
import type { SoulWeaponLevelRow } from '#hero/soulWeapon/records';
import { anyHeroItem } from '../../hero/stars';
import { WEAPON_IDS } from '../weapons';

const SOUL_STONE = 110062;
const LEVELS = Array.from({ length: 10 }, (_, at) => at + 1);

function rowOf(id: number, level: number): SoulWeaponLevelRow {
  // Matters on even levels only, as odd ones cost no hero: level 4 asks for green, level 8 for
  // blue.
  const quality = level < 6 ? ColorType.GREEN : ColorType.BLUE;
  return {
    weapon_id: id,
    level,
    need_star: level <= 5 ? 36 : 48,
    item_cost: [{ tid: SOUL_STONE, num: 2 * level }],
    attr: [
      { type: AttType.GONG_JI, val: 60 * level },
      { type: AttType.FANG_YU, val: 36 * level },
      { type: AttType.DAI_BING_SHU, val: 240 * level },
    ],
    hero_cost: level % 2 ? [] : [{ type: MaterialType.QUALITY, effect: [quality, 0, 1, anyHeroItem(quality)] }],
    fight: 600 * level,
  };
}

/**
 * The level takes the last two digits: weapon 1001 at level 10 is 100110.
 */
export default Object.fromEntries(
  WEAPON_IDS.flatMap((id) => LEVELS.map((level) => [id * 100 + level, rowOf(id, level)])),
);
