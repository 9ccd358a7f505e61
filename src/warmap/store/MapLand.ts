import { ConfigTable } from '#core/config/ConfigTable';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { UrlManager } from '#core/url/UrlManager';
import { PointResVo } from '../search/PointResVo';
import { keyOf, MapConst } from '../tile/MapConst';
import { SpecialResourceConfigVo } from '../tile/SpecialResourceVo';
import {
  ManorDataVo,
  type ManorRow,
  type MapAreaRow,
  type MapConfig,
  type MapLandRows,
  type MapTownRow,
} from './configs';

type Kind = 'normal' | 'merged';

const rowsIn = <Row>(table: Readonly<Record<string, Row | undefined>>) => Object.values(table) as Row[];

/** The areas and towns of ordinary or of merged servers, with indexes for looking them up. */
class Land {
  readonly areas: readonly MapAreaRow[];
  readonly cities: readonly MapTownRow[];
  readonly townAt = new Map<string, MapTownRow>();
  readonly suburbs = new Map<string, MapTownRow[]>();

  constructor(readonly rows: MapLandRows = { areas: {}, towns: {} }) {
    this.areas = rowsIn(rows.areas);
    this.cities = rowsIn(rows.towns).filter(({ x, y, next_x, next_y }) => x === next_x && y === next_y);
    for (const town of rowsIn(rows.towns)) {
      const city = keyOf(town.next_x, town.next_y);
      this.townAt.set(keyOf(town.x, town.y), town);
      this.suburbs.set(city, [...(this.suburbs.get(city) ?? []), town]);
    }
  }
}

/**
 * The parts of the map that never change. It holds the data of ordinary and of merged servers, and answers for the
 * present server.
 */
export class MapLand {
  readonly specialResourceRows = new ConfigTable(SpecialResourceConfigVo);
  readonly pointResRows = new ConfigTable(PointResVo);

  private lands = { normal: new Land(), merged: new Land() };
  private manors: Record<Kind, readonly ManorDataVo[]> = { normal: [], merged: [] };
  private decorations: MapConfig['decorations'] = {};

  private get kind(): Kind {
    return GameManager.getInstance().isMergeServer ? 'merged' : 'normal';
  }

  parseMapConfig({ normal, merged, decorations }: MapConfig): void {
    this.lands = { normal: new Land(normal), merged: new Land(merged) };
    this.decorations = decorations;
  }

  parseManorConfig(kind: Kind, table: Readonly<Record<string, ManorRow>>): void {
    this.manors[kind] = Object.entries(table).map(([id, row]) => new ManorDataVo(Number(id), row));
  }

  get mapAreaConfig(): readonly MapAreaRow[] {
    return this.lands[this.kind].areas;
  }

  /** The nations' cities, without their outskirts. */
  get cityRows(): readonly MapTownRow[] {
    return this.lands[this.kind].cities;
  }

  /** Whether the tile lies on the map at all. */
  checkIsInScreenScope(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < MapConst.TOTAL_ROW && y < MapConst.TOTAL_COL;
  }

  checkIsNothingArea(x: number, y: number): boolean {
    return !this.getMapAreaConfByGridPos(x, y);
  }

  getMapAreaConfByGridPos(x: number, y: number): MapAreaRow | null {
    return this.mapAreaConfig.find(({ x1, y1, x2, y2 }) => x >= x1 && x <= x2 && y >= y1 && y <= y2) ?? null;
  }

  getMapAreaIdByGridPos(x: number, y: number): number {
    return this.getMapAreaConfByGridPos(x, y)?.id ?? 0;
  }

  getMapAreaConfById(id: number): MapAreaRow | null {
    return this.lands[this.kind].rows.areas[id] ?? null;
  }

  getMapAreaNameById(id: number): string {
    return this.getMapAreaConfById(id)?.name ?? '';
  }

  getMapAreaNameByPos(x: number, y: number): string {
    return this.getMapAreaConfByGridPos(x, y)?.name ?? '';
  }

  getTownConfigById(id: number): MapTownRow | null {
    return this.lands[this.kind].rows.towns[id] ?? null;
  }

  /** The row of a tile that is, or belongs to, a nation's city. */
  getCityPosByOutConf(x: number, y: number): MapTownRow | null {
    return this.lands[this.kind].townAt.get(keyOf(x, y)) ?? null;
  }

  getCitySuburbsList(x: number, y: number): readonly MapTownRow[] | null {
    return this.lands[this.kind].suburbs.get(keyOf(x, y)) ?? null;
  }

  /** The frame of the tile's decoration; empty if it has none. */
  getItemResName(x: number, y: number): string {
    return this.decorations[keyOf(x, y)] ?? '';
  }

  /** The names or addresses of the pictures that must be loaded before the scene is shown. */
  getWarfareMapAsyncRes(): string[] {
    return [UrlManager.getWarfareMapBgUrl(), 'pointRes_json', 'playerCity_json', 'warMap_json', 'mapScene_json'];
  }

  getManorVoByLvl(level: number, mapType: number): ManorDataVo | null {
    return this.manors[this.kind].find(({ define, lvl }) => define === mapType && lvl === level) ?? null;
  }

  /** The level of the strongest monster, as players see it. */
  getManorMaxLvl(): number {
    return Math.max(0, ...this.monsters.map(({ realLvl }) => realLvl));
  }

  /** The level that players see for a monster whose tile has `tileLevel`. The two can differ. */
  realManorMaxLvl(tileLevel: number): number {
    return this.getManorVoByLvl(tileLevel, MapType.MONSTER)?.realLvl ?? tileLevel;
  }

  /** The tile's level for a monster's level that players see. */
  falseManorLvl(realLevel: number): number {
    return this.monsters.find(({ realLvl }) => realLvl === realLevel)?.lvl ?? realLevel;
  }

  /** The level that players see for a field boss. */
  getMingZhenRealLvl(tileLevel: number): number {
    const row = this.manors[this.kind].find(({ define, lvl }) => MapConst.isFieldBoss(define) && lvl === tileLevel);
    return row?.realLvl ?? tileLevel;
  }

  /** The main-city level that it takes to attack a monster. */
  getMonsterNeedLvByLv(level: number): number {
    return this.getManorVoByLvl(level, MapType.MONSTER)?.cityLvl ?? 0;
  }

  getSpecialResourceConfig(resourceTId: number): SpecialResourceConfigVo | null {
    return this.specialResourceRows.get(resourceTId);
  }

  /** The kinds of tile that can be searched for. */
  get pointResArray(): PointResVo[] {
    return this.pointResRows.all();
  }

  /** The index of a kind of tile in the search; −1 if it can't be searched for. */
  getSearchPointResIndex(mapType?: number): number {
    return this.pointResArray.findIndex(({ type }) => type === mapType);
  }

  private get monsters(): ManorDataVo[] {
    return this.manors[this.kind].filter(({ define }) => define === MapType.MONSTER);
  }
}
