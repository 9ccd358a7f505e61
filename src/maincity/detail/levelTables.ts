// The columns that the details of each kind of building have, and their values for every level.

import { type AltarAwardRow, AltarManager } from '#city/altar/AltarManager';
import { CampManager } from '#city/camp/CampManager';
import { ProduceManager } from '#city/produce/ProduceManager';
import type { WareHouseProtectCFG } from '#city/storehouse/WareHouseProtectCFG';
import { WareHouseResType } from '#city/storehouse/WareHouseProtectVo';
import { wareHouseManager } from '#city/storehouse/wareHouseManager';
import { MoneyId } from '#core/money/MoneyId';
import { CountryManager } from '#country/nation/CountryManager';
import { MainCityManager } from '../city/MainCityManager';
import { MainCityUtil } from '../upgrade/MainCityUtil';

type Value = string | number;
type Size = readonly [width: number, height: number];
/**
 * The pairs may come in any order, since `table` sorts the lines.
 */
type Levels<Row> = readonly (readonly [level: number, row: Row])[];
/** A column: the id of its heading, its value for a level, and its share of the width. */
type Column<Row> = readonly [textId: number, value: (row: Row, level: number) => Value, share?: number];

/**
 * The type of the rows stays hidden inside `linesOf`, so tables with quite different rows fit into
 * one record.
 */
export interface LevelTable {
  /** The size of the window. */
  readonly size: Size;
  /** The columns. The first one is the level. */
  readonly columns: readonly { readonly textId: number; readonly share: number }[];
  /** The lines for a building, the lowest level first. */
  linesOf(buildId: number): { readonly lv: number; readonly values: readonly Value[] }[];
}

/**
 * The height is an upper limit. Of 540, the view takes 177 above and 7 below the list, which
 * leaves 356. That is cut to 330, or 7.5 lines of 44, and the window shrinks to 514.
 */
const SMALL: Size = [542, 540];
const MIDDLE: Size = [582, 740];
const LARGE: Size = [640, 840];
/**
 * It ignores the row, and `unknown` lets it stand in front of columns for any row type.
 */
const LEVEL: Column<unknown> = [44008, (_, level) => level, 0.75];

/**
 * Headings and values both come from the one `columns` array, so the value at an index belongs
 * under the heading at that index.
 */
function table<Row>(size: Size, levelsOf: (buildId: number) => Levels<Row>, own: readonly Column<Row>[]): LevelTable {
  const columns = [LEVEL, ...own];
  return {
    size,
    columns: columns.map(([textId, , share = 1]) => ({ textId, share })),
    // The levels are fetched at each call, not when the tables are built. Sorting works on the new
    // array from `map`, so the managers' own rows keep their order.
    linesOf: (buildId) =>
      levelsOf(buildId)
        .map(([lv, row]) => ({ lv, values: columns.map(([, value]) => value(row, lv)) }))
        .sort((a, b) => a.lv - b.lv),
  };
}

/**
 * Object keys are strings. They become numbers here because the lines are sorted by subtraction
 * and the present level is matched with `===`. Null gives no lines.
 */
const byKey = <Row>(rows: Readonly<Record<string, Row>> | null): Levels<Row> =>
  Object.entries(rows ?? {}).map(([level, row]) => [Number(level), row]);
/** Leaves out level 0, which means that the building isn't built. */
const standing = <Row>(levels: Levels<Row>) => levels.filter(([level]) => level > 0);

/**
 * Keeps a level 0 if the config has one, whereas `builtLevels` drops it.
 */
const allLevels = (buildId: number) => byKey(MainCityManager.getInstance().geBuildLvlConfigById(buildId));
const builtLevels = (buildId: number) => standing(allLevels(buildId));

/**
 * The altar and the storehouse have one config each, so the building's id isn't needed.
 */
const altarLevels = () => byKey(AltarManager.getInstance().getAwardCfg());
const storehouseLevels = () => standing(byKey(wareHouseManager.getInstance().getWareHouseCFG()));

/**
 * The level is a field of the row here, not a key, and no level is left out.
 */
function campLevels(buildId: number) {
  const rows = CampManager.getInstance().getCampTypeConfigByBuild(buildId);
  return rows.map((row) => [row.taget_lv, row] as const);
}

/**
 * The rows belong to the type of produce, so buildings of the same type get the same lines. A type
 * without rows gives an empty list.
 */
function produceLevels(buildId: number) {
  const rows = ProduceManager.getInstance().getResVoListByType(MainCityUtil.getProduceTypeByBuildId(buildId)) ?? [];
  return standing(rows.map((row) => [row.level, row] as const));
}

/**
 * Takes the money's id first and returns the column's function. A level that doesn't award this
 * money shows 0, and if an id occurs twice, the first entry counts.
 */
const bought = (tid: number) => (row: AltarAwardRow) => row.award.find((award) => award.tid === tid)?.num ?? 0;
const safe = (type: number) => (row: WareHouseProtectCFG) => row.protectedOf(type);

export type DetailKind = 'Alter' | 'Camp' | 'Forge' | 'Main' | 'Res' | 'Science' | 'Storehouse' | 'Wall';
/**
 * A new kind adds a name here, and `LEVEL_TABLES` then won't compile until it has a table for it.
 */
export type DetailWindow = `mainCity.${DetailKind}BuildDetailView`;

/** The tables by the name of their window. */
export const LEVEL_TABLES: Readonly<Record<DetailWindow, LevelTable>> = {
  'mainCity.AlterBuildDetailView': table(LARGE, altarLevels, [
    [2009, bought(MoneyId.WOOD)],
    [2008, bought(MoneyId.FOOD)],
    [2010, bought(MoneyId.STONES)],
    [1000731, bought(MoneyId.COPPER_COIN)],
    [1000732, (row) => row.free_times, 1.1],
    [1000733, (row) => row.total_times],
  ]),
  'mainCity.CampBuildDetailView': table(LARGE, campLevels, [
    [1000734, (row) => row.recruit_num],
    [31003, (row) => row.capacity],
    [1000735, (row) => row.soldier_lvl],
  ]),
  'mainCity.ForgeBuildDetailView': table(SMALL, builtLevels, [[1000205, ({ data = 0 }) => `${data / 100}%`]]),
  'mainCity.MainBuildDetailView': table(MIDDLE, builtLevels, [
    [55001, (row) => row.detail ?? '', 1.9],
    [32077, (_, level) => CountryManager.getInstance().getCountryHelpTimesByLv(level)],
    [32076, (row) => row.data ?? 0, 1.2],
  ]),
  'mainCity.ResBuildDetailView': table(MIDDLE, produceLevels, [
    [32942, (row) => row.awardArr[0]?.count ?? 0],
    [32943, (row) => row.capacityArr[0]?.count ?? 0],
  ]),
  'mainCity.ScienceBuildDetailView': table(SMALL, allLevels, [[1000206, (row) => row.detail ?? '', 1.5]]),
  'mainCity.StorehouseBuildDetailView': table(LARGE, storehouseLevels, [
    [1000737, safe(WareHouseResType.WOOD)],
    [1000738, safe(WareHouseResType.FOOD)],
    [1000739, safe(WareHouseResType.STONE)],
    [32944, (row) => row.pillageLimit],
  ]),
  'mainCity.WallBuildDetailView': table(SMALL, builtLevels, [
    [1000761, (row) => row.data2 ?? 0],
    [1000207, (row) => row.data ?? 0],
  ]),
};
