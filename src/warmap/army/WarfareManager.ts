import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { MapRunforVo } from '#country/city/cityRecords';
import {
  CapitalCfgVo,
  CapitalLvlUpCfgVo,
  FamousCityCfgVo,
  FamousCityLvlUpCfgVo,
  ManorGuideCfgVo,
} from '#country/city/configs';
import { MapCountryWarVo } from '#country/war/MapCountryWarVo';
import { RoleManager } from '#player/role/RoleManager';
import type { CoDefenseVo, DeployDetailHeroVo } from '../defence/CoDefenseVo';
import type { MyCoDefenseMsgVo } from '../defence/messages';
import { MapLevyVo } from '../levy/MapLevyVo';
import type { M_MAP_LEVY_DATA } from '../levy/messages';
import { MapLogs } from '../report/MapLogs';
import { keyOf } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import type { MapMsgVo } from '../tile/records';
import { MapWarningVo } from '../warning/MapWarningVo';
import type { MapWarningMsgVo } from '../warning/messages';

const topLevelOf = (rows: readonly { level: number }[]) => Math.max(0, ...rows.map(({ level }) => level));

/** The player's armies and logs, and here his lands, his defence and what he has to do with the nation's cities. */
export class WarfareManager extends MapLogs {
  readonly capitals = new ConfigTable(CapitalCfgVo);
  readonly capitalLevels = new ConfigTable(CapitalLvlUpCfgVo);
  readonly famousCities = new ConfigTable(FamousCityCfgVo);
  readonly famousCityLevels = new ConfigTable(FamousCityLvlUpCfgVo);
  readonly manorGuide = new ConfigTable(ManorGuideCfgVo);

  /** His city has just moved, and he hasn't been told yet. */
  isMoveCity = false;
  /** Of the city that was last asked about. */
  coDefenseData: CoDefenseVo | null = null;
  myCoDefenseList: readonly MyCoDefenseMsgVo[] = [];
  /** Of the army that was last asked about. */
  deployDetailVo: { readonly heroList: readonly DeployDetailHeroVo[] } | null = null;
  readonly runforVo = new MapRunforVo();
  readonly countryWarVo = new MapCountryWarVo();

  famousFreeCount = 0;
  famousBuyCount = 0;
  /** 0: none is waited for. */
  famousNextFreeTime = 0;
  capitalFreeCount = 0;
  capitalBuyCount = 0;
  capitalTodayCount = 0;

  private lands: readonly MapVo[] = [];
  private readonly warnings = new Map<number, MapWarningVo>();
  private readonly levies = new Map<string, MapLevyVo>();

  updateLands(tiles: readonly MapMsgVo[]): void {
    this.lands = tiles.map((tile) => {
      const land = new MapVo();
      land.setData(tile);
      return land;
    });
    this.dispatchEventWith(EventName.MAP_SELF_LAND_UPDATE);
  }

  /** By their levels, the lowest first. */
  getSortLevelLands(): Map<number, MapVo[]> {
    const levels = [...new Set(this.lands.map(({ level }) => level))].sort((a, b) => a - b);
    return new Map(levels.map((level) => [level, this.lands.filter((land) => land.level === level)]));
  }

  get warningList(): MapWarningVo[] {
    return [...this.warnings.values()];
  }

  updateWarnings(list: readonly MapWarningMsgVo[]): void {
    for (const warning of list) this.warnings.set(warning.id, new MapWarningVo().parseMsgVo(warning));
    GameDispatcher.send(EventName.MAP_WARNING_UPDATE);
  }

  deleteWarnings(ids: readonly number[]): void {
    for (const id of ids) this.warnings.delete(id);
    GameDispatcher.send(EventName.MAP_WARNING_UPDATE);
  }

  /** Cities that the message leaves out keep their levies. */
  updateLevyData({ levyList }: M_MAP_LEVY_DATA): void {
    this.stopLevyCheck();
    if (levyList.length) Timer.add(1, 0, this, this.checkLevyRewardRefresh);
    for (const levy of levyList) this.levies.set(keyOf(levy.posX.value, levy.posY.value), new MapLevyVo(levy));
    this.dispatchEventWith(EventName.MAP_LEVY_LIST_UPDATE);
  }

  /** The server doesn't say when a levy falls due, and its clock may differ by a second. */
  checkLevyRewardRefresh(): void {
    const isDue = [...this.levies.values()].some(({ leftTime }) => Math.abs(leftTime) <= 1);
    if (isDue) GameDispatcher.send(EventName.MAP_LEVY_LIST_SEND);
  }

  stopLevyCheck(): void {
    Timer.remove(this, this.checkLevyRewardRefresh);
  }

  getLevyData(x: number, y: number): MapLevyVo | null {
    return this.levies.get(keyOf(x, y)) ?? null;
  }

  getLevyList(): ReadonlyMap<string, MapLevyVo> {
    return this.levies;
  }

  checkCityCanBeLevied(x: number, y: number): boolean {
    const levy = this.getLevyData(x, y);
    return levy !== null && levy.leftCount > 0 && levy.campId === RoleManager.getInstance().selfPlayerVo.campid;
  }

  get isInitCapitalCong(): boolean {
    return this.capitals.all().length > 0;
  }

  /** Merged servers have famous cities instead. */
  isCapital(x: number, y: number): boolean {
    return !GameManager.getInstance().isMergeServer && this.capitals.all().some((at) => at.x === x && at.y === y);
  }

  getCapitalLvlUpCfgVo(level: number): CapitalLvlUpCfgVo | null {
    return this.capitalLevels.all().find((row) => row.level === level) ?? null;
  }

  getFamouseCityCfgVo(x: number, y: number): FamousCityCfgVo | null {
    return this.famousCities.all().find((at) => at.x === x && at.y === y) ?? null;
  }

  get maxFamousCityLvlUpLv(): number {
    return topLevelOf(this.famousCityLevels.all());
  }

  getFamousCityLvlUpCfgVo(level: number): FamousCityLvlUpCfgVo | null {
    return this.famousCityLevels.all().find((row) => row.level === level) ?? null;
  }

  getManorGuideCfgList(): ManorGuideCfgVo[] {
    return this.manorGuide.all();
  }
}
