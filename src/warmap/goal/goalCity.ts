/*
 * Finds a city on the map for a goal about cities. The goal's kind picks the area to begin with,
 * the area's type picks up to two others to fall back on, and the first area that has a city of
 * the wanted level wins.
 */
import type { CountryCityVo } from '#country/nation/CountryCityVo';
import { CountryManager } from '#country/nation/CountryManager';
import { RoleManager } from '#player/role/RoleManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { EmpireAreaId, MapAreaType } from '../tile/MapConst';
import { WORLDGOAL_FUN as Fun, type WorldGoalRow } from './constants';

const IMPERIAL_AREA = 301;
/** The areas with the cities of some goals. The cities of all other goals lie in the player's own area. */
const FAR_AREAS: readonly (readonly [area: number, kinds: readonly number[]])[] = [
  [IMPERIAL_AREA, [Fun.IMPERIAL_OUT_CITY, Fun.IMPERIAL_IN_CITY]],
  [EmpireAreaId.KUSHAN_EMPIRE, [Fun.KUSHAN_EMPIRE_OUT_CITY, Fun.KUSHAN_EMPIRE_IN_CITY, Fun.KUSHAN_EMPIRE_CAPITAL]],
  [
    EmpireAreaId.PARTHIAN_EMPIRE,
    [Fun.PARTHIAN_EMPIRE_OUT_CITY, Fun.PARTHIAN_EMPIRE_IN_CITY, Fun.PARTHIAN_EMPIRE_CAPITAL],
  ],
  [EmpireAreaId.ROMAN_EMPIRE, [Fun.ROMAN_EMPIRE_OUT_CITY, Fun.ROMAN_EMPIRE_IN_CITY, Fun.ROMAN_EMPIRE_CAPITAL]],
];

const areaOf = (id = 0) => WarfareMapManager.getInstance().getMapAreaConfById(id);

/**
 * A county falls back on its province and then on the area above that, a province on its first
 * child and then its parent. Other types, apart from the capital's, have no fallbacks.
 */
function fallbacksOf(areaId: number): (number | undefined)[] {
  const area = areaOf(areaId);
  if (area?.type === MapAreaType.CITY_JUN) return [area.parent_area, areaOf(area.parent_area)?.parent_area];
  if (area?.type === MapAreaType.CITY_ZHOU) return [area.child_area_list[0], area.parent_area];
  if (area?.type !== MapAreaType.CITY_HUANG) return [];
  // Of the unlocked provinces the one with the lowest id is taken, whatever the order of the list.
  const [province] = [...WarfareMapManager.getInstance().getHasUnlockArea()]
    .filter((id) => areaOf(id)?.type === MapAreaType.CITY_ZHOU)
    .sort((a, b) => a - b);
  return [province, areaOf(province)?.child_area_list[0]];
}

/** A city at which the goal can be pursued, the nearer areas first. */
export function cityOfGoal({ fun_id, para }: WorldGoalRow): CountryCityVo | null {
  // A `fun_id` outside the known kinds searches for level 0.
  const level = Object.values<number>(Fun).includes(fun_id) ? para[0] : 0;
  const first = FAR_AREAS.find(([, kinds]) => kinds.includes(fun_id))?.[0] ?? RoleManager.selfPlayerVo.cityAreaId;
  for (const areaId of [first, ...fallbacksOf(first)]) {
    const area = areaOf(areaId);
    // An area without a row ends the search, so the fallbacks after it aren't tried.
    if (!area) break;
    const city = CountryManager.getInstance().getSelfAreaCityVoByAreaIdAndLv(area.id, level);
    if (city) return city;
  }
  return null;
}
