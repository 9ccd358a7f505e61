/*
 * Keeps the rows that describe the contest's map as typed records, looked up by numeric id. Cities
 * and buildings become records as soon as their tables are parsed, while scene rows are only
 * stored and a scene is built when it is first asked for. Building it follows each city's
 * `cityPos` into `positions`. So the cities and the positions must be loaded before the first
 * `getSceneCfg`, which `armyMoveSpeed` also calls.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import {
  ArmyStateCfg,
  BuildButtonCfg,
  BuildingPos,
  CityPathCfg,
  type RowOf,
  ZhengbaBuildingResCfgVo,
  ZhengbaCityCfgVo,
  type ZhengbaCityRow,
  ZhengbaSceneMapCfgVo,
} from './configs';
import { CONTEST_SCENE, ZhengbaCityType } from './constants';

/** The tables that describe the contest's map. */
export class ZhengbaTables {
  readonly positions = new ConfigTable(BuildingPos);
  readonly armyStates = new ConfigTable(ArmyStateCfg);
  readonly buttons = new ConfigTable(BuildButtonCfg, 'id');
  readonly paths = new ConfigTable(CityPathCfg);
  private readonly cityCfgs = new Map<number, ZhengbaCityCfgVo>();
  private readonly buildings = new Map<number, ZhengbaBuildingResCfgVo>();
  private sceneRows: Readonly<Record<number, RowOf<ZhengbaSceneMapCfgVo> | undefined>> = {};
  /** These records are made when they are first needed. They need the cities, whose table may be read later. */
  private readonly scenes = new Map<number, ZhengbaSceneMapCfgVo>();

  /**
   * The table's keys are strings, and `+id` makes them the numbers that the lookups use. A second
   * call replaces cities with the same id and keeps the rest.
   */
  parseCities(table: Readonly<Record<string, ZhengbaCityRow>>): void {
    for (const [id, row] of Object.entries(table)) this.cityCfgs.set(+id, new ZhengbaCityCfgVo().setData(+id, row));
  }

  parseBuildings(table: Readonly<Record<string, RowOf<ZhengbaBuildingResCfgVo>>>): void {
    for (const [id, row] of Object.entries(table)) {
      this.buildings.set(+id, new ZhengbaBuildingResCfgVo().setData(+id, row));
    }
  }

  parseScenes(table: Readonly<Record<string, RowOf<ZhengbaSceneMapCfgVo>>>): void {
    this.sceneRows = table;
    // Without this, scenes built from the former rows would still be returned.
    this.scenes.clear();
  }

  get cityCfgList(): ZhengbaCityCfgVo[] {
    return [...this.cityCfgs.values()];
  }

  /** The speed of armies in scene pixels per second. Below 0, marching armies aren't shown. */
  get armyMoveSpeed(): number {
    // With `||`, a speed of 0 becomes -1, just as a missing scene does.
    return this.getSceneCfg(CONTEST_SCENE)?.speed || -1;
  }

  getCityCfgById(cityId: number): ZhengbaCityCfgVo | null {
    return this.cityCfgs.get(cityId) ?? null;
  }

  getCityCfgNameById(cityId: number): string {
    return this.getCityCfgById(cityId)?.name ?? '';
  }

  /**
   * Goes by the table's `initCamp`, not by the camp that holds the city now.
   */
  getCapitalCity(camp: number): ZhengbaCityCfgVo | null {
    return this.cityCfgList.find(({ type, initCamp }) => type === ZhengbaCityType.Capital && initCamp === camp) ?? null;
  }

  getBuildingPos(posId: number): BuildingPos | null {
    return this.positions.get(posId);
  }

  getCityPoint(cityId: number): BuildingPos | null {
    const city = this.getCityCfgById(cityId);
    return city && this.getBuildingPos(city.cityPos);
  }

  getBuildingRes(resId: number): ZhengbaBuildingResCfgVo | null {
    return this.buildings.get(resId) ?? null;
  }

  getSceneCfg(sceneId: number): ZhengbaSceneMapCfgVo | null {
    const row = this.sceneRows[sceneId];
    if (row && !this.scenes.has(sceneId)) {
      // The scene takes its cities' coordinates now. A city whose point can't be found yet is left
      // out of `cityPosList`, and stays out until `parseScenes` empties the cache.
      const scene = new ZhengbaSceneMapCfgVo().setData(sceneId, row, (id) => this.getCityPoint(id));
      this.scenes.set(sceneId, scene);
    }
    return this.scenes.get(sceneId) ?? null;
  }

  getArmyStateCfg(state: number): ArmyStateCfg | null {
    return this.armyStates.get(state);
  }

  getBuildButtonCfg(id: number): BuildButtonCfg | null {
    return this.buttons.get(id);
  }

  getBuildButtonCfgList(): BuildButtonCfg[] {
    return this.buttons.all();
  }

  getCityPathCfgList(): CityPathCfg[] {
    return this.paths.all();
  }
}
