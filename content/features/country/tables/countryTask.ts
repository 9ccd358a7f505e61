/*
 * Defines five tasks, each tying a deed and the count it needs to a text, a handler and two grades
 * of award. `task` puts the count into the text and calls `awards` once per grade, which makes two
 * awards for each band of city levels.
 */
import { HandlerType } from '#core/const/HandlerType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import type { CountryTaskRow } from '#country/nation/configs';

/** What only the server reads of a task. */
export interface TaskRow extends CountryTaskRow {
  readonly deed: string;
  readonly need: number;
}

/**
 * Lowest and highest city level, then the factor for the awards. The bands must not overlap, or a
 * city would match two.
 */
const BANDS = [
  [1, 19, 1],
  [20, 999, 3],
];

/**
 * With factor 2, the upper band gives 20 * 2 * 3 = 120 honour and 12000 of `tid`.
 */
const awards = (tid: number, factor: number) =>
  BANDS.flatMap(([city_lvl_low, city_lvl_high, more]) => [
    { tid: MoneyId.COUNTRY_HONOR, num: 20 * factor * more, city_lvl_low, city_lvl_high },
    { tid, num: 2000 * factor * more, city_lvl_low, city_lvl_high },
  ]);

/**
 * Only the first {0} is replaced. Extra params are joined by commas into client_str, which is
 * empty without them.
 */
const task = (dec: string, deed: string, need: number, tid: number, funID: number, ...params: number[]): TaskRow => ({
  dec: dec.replace('{0}', `<font color='#ffc90d'>${need}</font>`),
  deed,
  need,
  funID,
  client_str: params.join(),
  normal_award: awards(tid, 2),
  super_award: awards(tid, 3),
});

export default {
  1: task('为国家建设或捐献{0}次', 'buildNation', 3, MoneyId.COPPER_COIN, HandlerType.OPEN_COUNTRY_BUILD),
  2: task('帮助本国同袍{0}次', 'helpAlly', 3, MoneyId.WOOD, HandlerType.OPEN_COUNTRY_HELP),
  3: task('剿灭境内流寇{0}次', 'beatMonster', 3, MoneyId.FOOD, HandlerType.WARFARE_MAP_SEARCH_RES, MapType.MONSTER),
  4: task(
    '升级城中建筑{0}次',
    'upgradeBuilding',
    1,
    MoneyId.STONES,
    HandlerType.MOVE_TO_MAINCITY_ITEM,
    MainCityMapId.MAINCITY,
  ),
  5: task('参与国战{0}次', 'nationWar', 1, MoneyId.COPPER_COIN, HandlerType.OPEN_BIGMAP),
};
