import { listOf } from '#core/config/listOf';
import { type MoneyRow, type MoneyTypeVo, toCosts } from '#core/money/MoneyTypeVo';
import { cityLevel } from '../level/cityLevel';
import { BuildQueueCountVo, type BuildQueueRow } from './BuildQueueCountVo';
import { kindOf } from './buildingIds';
import { type BuildingRow, MainCityMapConfigVo } from './MainCityMapConfigVo';
import { MainCityMovieConfigVo, type MovieRow } from './MainCityMovieConfigVo';

type Table<Row> = Readonly<Record<string, Row>>;
type Place = readonly [x: number, y: number];

/** A building and the level that another building requires of it. */
interface ComBuildLvVo {
  readonly buildId: number;
  readonly lv: number;
}

/** A level of a building: what it costs and requires, and what the building does at this level. */
export interface BuildLevelRow {
  /** The other buildings that are required, as pairs of id and level. */
  readonly need_other?: readonly (readonly number[] | null)[];
  readonly cost?: readonly MoneyRow[];
  /** The main city's level that is required. */
  readonly main_lvl?: number;
  /** The experience that the main city gets. */
  readonly add_exp?: number;
  /** For how many of its last seconds the upgrade can be finished for free. */
  readonly speed_time?: number;
  /** A text with placeholders for the values of the level. */
  readonly desc?: string;
  readonly detail?: string;
  /** The values of the level. Their meaning depends on the building. */
  readonly data?: number;
  readonly data2?: number;
  readonly data4?: number;
  needOtherArr?: readonly ComBuildLvVo[];
  costArr?: readonly MoneyTypeVo[];
}

/** An area with several plots, which open together. */
interface LandVo {
  readonly landId: number;
  readonly posArr: Place;
  readonly mainCityLv: number;
}

export interface LandPosVo {
  readonly buildPosId: number;
  readonly landId: number;
  readonly pos: Place;
}

/** The configuration tables of the city. */
export class CityTables {
  /** The buildings that can be upgraded automatically, in groups and in their order. */
  gAutoBuildTypeIDList: readonly { readonly type: number; readonly idList: readonly number[] }[] = [];
  mainCityMovieInfoVoArr: readonly MainCityMovieConfigVo[] = [];
  /** The offers for a second build queue, by their type. */
  readonly buildQueueCountCfgArr: BuildQueueCountVo[] = [];
  private gMapConfigDic: Readonly<Record<number, MainCityMapConfigVo>> = {};
  private gBuildLvlConfig: Table<Table<BuildLevelRow>> = {};
  private lands: readonly LandVo[] = [];
  private plots: Readonly<Record<number, LandPosVo>> = {};

  parseMainCityMapConfig(table: Table<Partial<BuildingRow>>): void {
    const rows = Object.entries(table).map(([id, row]) => new MainCityMapConfigVo().parseData(Number(id), row));
    this.gMapConfigDic = Object.fromEntries(rows.map((row) => [row.id, row]));
    const upgradable = rows.filter((row) => row.isCanUpLv > 0);
    const groupOf = ({ buildingType }: MainCityMapConfigVo) =>
      upgradable.filter((row) => row.buildingType === buildingType);
    this.gAutoBuildTypeIDList = upgradable
      .filter((row) => groupOf(row)[0] === row)
      .sort(sortMapConfigVo)
      .map((first) => ({ type: first.buildingType, idList: groupOf(first).map(({ id }) => id) }));
  }

  /** Takes the table of levels, with the building's id as the first key and the level as the second. */
  parseBuildLvlConfig(table: Table<Table<BuildLevelRow>>): void {
    this.gBuildLvlConfig = table;
  }

  parseMovieConfig(table: Table<Partial<MovieRow>>): void {
    this.mainCityMovieInfoVoArr = Object.entries(table).map(([id, row]) =>
      new MainCityMovieConfigVo().parseConfig(Number(id), row),
    );
  }

  parseBuildQueueConfig(table: Table<BuildQueueRow>): void {
    for (const [key, row] of Object.entries(table)) {
      this.buildQueueCountCfgArr[Number(key)] = new BuildQueueCountVo().parseCfg(Number(key), row);
    }
  }

  parseLandConfig(table: Table<Omit<LandVo, 'landId'>>): void {
    this.lands = Object.entries(table).map(([id, row]) => ({ ...row, landId: Number(id) }));
  }

  parseLandPosConfig(table: Table<Omit<LandPosVo, 'buildPosId'>>): void {
    this.plots = Object.fromEntries(Object.entries(table).map(([id, row]) => [id, { ...row, buildPosId: Number(id) }]));
  }

  getMainCityMapConfigVoById(buildId: number): MainCityMapConfigVo | null {
    return this.gMapConfigDic[buildId] ?? null;
  }

  getMainCityMapConfigVoDic(): Readonly<Record<number, MainCityMapConfigVo>> {
    return this.gMapConfigDic;
  }

  /** The rows of a kind of resource building. For any other building, only its own row. */
  getMapConfigVoArrByType(kind: number): MainCityMapConfigVo[] {
    return Object.values(this.gMapConfigDic).filter(({ id }) => kindOf(id) === kind);
  }

  /** The building's levels. Resource buildings of the same kind may share them. */
  geBuildLvlConfigById(buildId: number): Table<BuildLevelRow> | null {
    return this.gBuildLvlConfig[buildId] ?? this.gBuildLvlConfig[kindOf(buildId)] ?? null;
  }

  /** The other buildings that a level requires; null if there is no such level. */
  getBuildLvInConfigByIdAndLv(buildId: number, level: number): readonly ComBuildLvVo[] | null {
    const row = this.levelRow(buildId, level);
    if (!row) return null;
    row.needOtherArr ??= listOf(row.need_other).flatMap((pair) =>
      pair?.length ? { buildId: pair[0], lv: pair[1] } : [],
    );
    return row.needOtherArr;
  }

  getDescInBuildLvlConfigByIdAndLv(buildId: number, level: number): string {
    return this.levelRow(buildId, level)?.desc ?? '';
  }

  getCostInBuildLvlConfigByIdAndLv(buildId: number, level: number): readonly MoneyTypeVo[] | null {
    const row = this.levelRow(buildId, level);
    if (!row) return null;
    row.costArr ??= toCosts(row.cost);
    return row.costArr;
  }

  getMainLvlInBuildLvlConfigByIdAndLv(buildId: number, level: number): number {
    return this.levelRow(buildId, level)?.main_lvl ?? 0;
  }

  getAddExpInBuildLvlConfigByIdAndLv(buildId: number, level: number): number {
    return this.levelRow(buildId, level)?.add_exp ?? 0;
  }

  getDataInBuildLvlConfigByIdAndLv(buildId: number, level: number): number {
    return this.levelRow(buildId, level)?.data ?? 0;
  }

  getData2InBuildLvlConfigByIdAndLv(buildId: number, level: number): number {
    return this.levelRow(buildId, level)?.data2 ?? 0;
  }

  getData4InBuildLvlConfigByIdAndLv(buildId: number, level: number): number {
    return this.levelRow(buildId, level)?.data4 ?? 0;
  }

  getLandArr(): readonly LandVo[] {
    return this.lands;
  }

  getLandPosDic(): Readonly<Record<number, LandPosVo>> {
    return this.plots;
  }

  getLandPosVoById(plotId: number): LandPosVo | null {
    return this.plots[plotId] ?? null;
  }

  /** The id of the last land that is open. */
  getOpenLandId(): number {
    const level = cityLevel();
    return Math.max(0, ...this.lands.filter((land) => land.mainCityLv <= level).map((land) => land.landId));
  }

  levelRow(buildId: number, level: number): BuildLevelRow | null {
    return this.geBuildLvlConfigById(buildId)?.[level] ?? null;
  }
}

function sortMapConfigVo(a: MainCityMapConfigVo, b: MainCityMapConfigVo): number {
  return a.autoUpSeq - b.autoUpSeq || a.id - b.id;
}
