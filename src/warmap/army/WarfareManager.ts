/*
 * Holds what the client knows about the player's side of the world map and answers lookups on it.
 * The update and delete methods turn server messages into stored objects and then announce the
 * change, while the configuration tables are only read here. Changes to lands and levies are
 * announced on the manager itself, changes to warnings through `GameDispatcher`, so a listener has
 * to register at the right one. Questions about armies and logs go on to `MapArmies` and
 * `MapLogs`, which hold that state.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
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
import type { M_MAP_BATTLE_LOG_BUBBLE, MapReportMsgVo } from '../report/messages';
import type { InvestigateMsgVo } from '../scout/messages';
import { keyOf } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import type { MapMsgVo } from '../tile/records';
import { MapWarningVo } from '../warning/MapWarningVo';
import type { MapWarningMsgVo } from '../warning/messages';
import { MapArmies, type MarchOrder } from './MapArmies';
import type { MapEmbattleVo } from './MapEmbattleVo';

/**
 * The leading 0 is the answer for an empty table; without it, `Math.max` would return -Infinity.
 */
const topLevelOf = (rows: readonly { level: number }[]) => Math.max(0, ...rows.map(({ level }) => level));

/**
 * The player's data about the world map: his lands, his defence, and the cities of his nation. Armies and logs have
 * classes of their own.
 */
export class WarfareManager extends Manager {
  /**
   * Both parts receive the manager while it is still being built. Fields are set from top to
   * bottom, so a constructor of these parts can't yet read the tables, lists and arrow functions
   * further down.
   */
  readonly armies = new MapArmies(this);
  readonly logs = new MapLogs(this);

  readonly capitals = new ConfigTable(CapitalCfgVo);
  readonly capitalLevels = new ConfigTable(CapitalLvlUpCfgVo);
  readonly famousCities = new ConfigTable(FamousCityCfgVo);
  readonly famousCityLevels = new ConfigTable(FamousCityLvlUpCfgVo);
  readonly manorGuide = new ConfigTable(ManorGuideCfgVo);

  /** Whether the player has ordered his city to move, and hasn't been told yet that this is done. */
  isMoveCity = false;
  /** The defenders of the city that was last asked about. */
  coDefenseData: CoDefenseVo | null = null;
  myCoDefenseList: readonly MyCoDefenseMsgVo[] = [];
  /** The heroes of the army that was last asked about. */
  deployDetailVo: { readonly heroList: readonly DeployDetailHeroVo[] } | null = null;
  /**
   * The reference is fixed, so new data has to be written into this object, and whoever holds it
   * sees the change.
   */
  readonly runforVo = new MapRunforVo();
  readonly countryWarVo = new MapCountryWarVo();

  /**
   * The counters from here to `capitalTodayCount` are only stored: no method of this class reads
   * or changes them.
   */
  famousFreeCount = 0;
  famousBuyCount = 0;
  /** When the next free building turn comes; 0 if none is due. */
  famousNextFreeTime = 0;
  capitalFreeCount = 0;
  capitalBuyCount = 0;
  capitalTodayCount = 0;

  /**
   * Replaced as a whole by each message, unlike the warnings and levies below, which are changed
   * entry by entry.
   */
  private lands: readonly MapVo[] = [];
  private readonly warnings = new Map<number, MapWarningVo>();
  /**
   * By the `keyOf` of the city's tile. Reads and writes must both build the key that way.
   */
  private readonly levies = new Map<string, MapLevyVo>();
  /**
   * The client time of the last check; 0 until the first one. Stopping the check doesn't reset it,
   * so the first check after a restart also covers the time in between.
   */
  private leviesCheckedAt = 0;

  /**
   * The message is taken as the complete list: a land that it leaves out is gone afterwards, and
   * an empty list clears them all.
   */
  updateLands(tiles: readonly MapMsgVo[]): void {
    // New objects are made each time, so a `MapVo` kept from an earlier list no longer follows the
    // land.
    this.lands = tiles.map((tile) => {
      const land = new MapVo();
      land.setData(tile);
      return land;
    });
    // Sent on the manager, not on the bus, and only after the list has been replaced, so that
    // listeners read the new lands.
    this.dispatchEventWith(EventName.MAP_SELF_LAND_UPDATE);
  }

  /** The player's lands by level, the lowest first. */
  getSortLevelLands(): Map<number, MapVo[]> {
    // The set drops repeated levels, and the comparison sorts them as numbers, since the default
    // order would put 10 before 2. A map keeps the order of insertion: lands of levels 3, 1 and 3
    // give the keys 1 and 3, with two lands under 3.
    const levels = [...new Set(this.lands.map(({ level }) => level))].sort((a, b) => a - b);
    return new Map(levels.map((level) => [level, this.lands.filter((land) => land.level === level)]));
  }

  /**
   * A new array on each read, so sorting or cutting it doesn't touch the store. The warnings in it
   * are the stored ones.
   */
  get warningList(): MapWarningVo[] {
    return [...this.warnings.values()];
  }

  updateWarnings(list: readonly MapWarningMsgVo[]): void {
    // A warning with a known id replaces the old object but keeps its position in the list.
    // Warnings that the message doesn't mention stay until `deleteWarnings` removes them.
    for (const warning of list) this.warnings.set(warning.id, new MapWarningVo().parseMsgVo(warning));
    GameDispatcher.send(EventName.MAP_WARNING_UPDATE);
  }

  /**
   * Unknown ids are ignored, and the update is announced even if nothing was removed.
   */
  deleteWarnings(ids: readonly number[]): void {
    for (const id of ids) this.warnings.delete(id);
    GameDispatcher.send(EventName.MAP_WARNING_UPDATE);
  }

  /** Cities that the message leaves out keep their levies. */
  updateLevyData({ levyList }: M_MAP_LEVY_DATA): void {
    // Stops the old check before a new one may start. A message without levies therefore leaves
    // the check switched off.
    this.stopLevyCheck();
    if (levyList.length) Timer.add(1, 0, this, this.checkLevyRewardRefresh);
    for (const levy of levyList) this.levies.set(keyOf(levy.posX.value, levy.posY.value), new MapLevyVo(levy));
    this.dispatchEventWith(EventName.MAP_LEVY_LIST_UPDATE);
  }

  /**
   * Asks for the levies again when one of them has fallen due since the last check, since the server doesn't report
   * this. While the phone sleeps, there are no checks. The server's clock may differ by a second.
   */
  checkLevyRewardRefresh(): void {
    const now = GameManager.getInstance().clientTime;
    // The first check has no predecessor, so it looks only at the second before and after now.
    const since = this.leviesCheckedAt || now;
    this.leviesCheckedAt = now;
    // With the last check at 100 and the present one at 160, levies due from 99 to 161 count. The
    // windows of neighbouring checks overlap, so the same levy can cause several requests until an
    // answer brings a later `nextTime`. One that fell due before the window causes none.
    const isDue = [...this.levies.values()].some(({ nextTime }) => nextTime >= since - 1 && nextTime <= now + 1);
    if (isDue) GameDispatcher.send(EventName.MAP_LEVY_LIST_SEND);
  }

  stopLevyCheck(): void {
    Timer.remove(this, this.checkLevyRewardRefresh);
  }

  /**
   * Null means that no message has brought a levy for this tile.
   */
  getLevyData(x: number, y: number): MapLevyVo | null {
    return this.levies.get(keyOf(x, y)) ?? null;
  }

  /**
   * This is the live map, not a copy, so it changes with later messages.
   */
  getLevyList(): ReadonlyMap<string, MapLevyVo> {
    return this.levies;
  }

  /** Whether the player's nation can claim a levy from the city at this tile. */
  hasLevy(x: number, y: number): boolean {
    const levy = this.getLevyData(x, y);
    // A levy that is used up or belongs to another nation stays stored, hence the checks of count
    // and nation.
    return levy !== null && levy.leftCount > 0 && levy.campId === RoleManager.getInstance().selfPlayerVo.campid;
  }

  /** Whether there is a levy at this tile, and the player can pay for it. */
  checkCityCanBeLevied(x: number, y: number): boolean {
    // Only the first cost is compared with what the player owns. Without a levy or a cost, the
    // answer is false.
    const cost = this.getLevyData(x, y)?.levyCosts[0];
    return !!cost && this.hasLevy(x, y) && MoneyUtil.getItemCountbytid(cost.propId) >= cost.count;
  }

  get isInitCapitalCong(): boolean {
    // True once the table has a row. While it is empty, `isCapital` is false for every tile.
    return this.capitals.all().length > 0;
  }

  /** False on merged servers, which have famous cities instead of capitals. */
  isCapital(x: number, y: number): boolean {
    return !GameManager.getInstance().isMergeServer && this.capitals.all().some((at) => at.x === x && at.y === y);
  }

  /**
   * Null if the table has no row for this level, for example beyond the highest one, so callers
   * have to expect it.
   */
  getCapitalLvlUpCfgVo(level: number): CapitalLvlUpCfgVo | null {
    return this.capitalLevels.all().find((row) => row.level === level) ?? null;
  }

  getFamouseCityCfgVo(x: number, y: number): FamousCityCfgVo | null {
    return this.famousCities.all().find((at) => at.x === x && at.y === y) ?? null;
  }

  /**
   * 0 while the table is empty.
   */
  get maxFamousCityLvlUpLv(): number {
    return topLevelOf(this.famousCityLevels.all());
  }

  getFamousCityLvlUpCfgVo(level: number): FamousCityLvlUpCfgVo | null {
    return this.famousCityLevels.all().find((row) => row.level === level) ?? null;
  }

  getManorGuideCfgList(): ManorGuideCfgVo[] {
    return this.manorGuide.all();
  }

  // Many features ask the manager for these values, so it passes them on from its parts.

  get mapExpeditionData(): MarchOrder | null {
    // The accessors keep no copy here, so it makes no difference whether a value is set through
    // the manager or directly on its part.
    return this.armies.mapExpeditionData;
  }

  set mapExpeditionData(value: MarchOrder | null) {
    this.armies.mapExpeditionData = value;
  }

  get mapExpeditionEmbattleData(): MapEmbattleVo | null {
    return this.armies.mapExpeditionEmbattleData;
  }

  set mapExpeditionEmbattleData(value: MapEmbattleVo | null) {
    this.armies.mapExpeditionEmbattleData = value;
  }

  get targetMapVo(): MapVo | null {
    return this.armies.targetMapVo;
  }

  set targetMapVo(value: MapVo | null) {
    this.armies.targetMapVo = value;
  }

  get battleLogShareCount(): number {
    return this.logs.battleLogShareCount;
  }

  set battleLogShareCount(value: number) {
    this.logs.battleLogShareCount = value;
  }

  /**
   * These are arrow functions in fields, so they keep their `this` when they are passed on as
   * callbacks. A subclass can't override them like methods or reach them through `super`.
   */
  readonly getHasUnlockDeployById = (id: number) => this.armies.getHasUnlockDeployById(id);
  readonly getUnlockDeployNum = () => this.armies.getUnlockDeployNum();
  readonly getEmbattleVoById = (id: number) => this.armies.getEmbattleVoById(id);
  readonly getEmbattleList = (id: number) => this.armies.getEmbattleList(id);
  readonly getBattleHeroIds = (id: number) => this.armies.getBattleHeroIds(id);
  readonly getHeroEmbattleId = (heroId: number) => this.armies.getHeroEmbattleId(heroId);
  readonly getTeamListByState = (state?: number) => this.armies.getTeamListByState(state);
  readonly getCityWallTeamList = () => this.armies.getCityWallTeamList();
  readonly getEmbattleCanChang = (id: number) => this.armies.getEmbattleCanChang(id);
  readonly checkEmbattleListCanChangeCamp = () => this.armies.checkEmbattleListCanChangeCamp();
  readonly getCityWarExpeditionTeamCount = (attackerId: string, x: number, y: number) =>
    this.armies.getCityWarExpeditionTeamCount(attackerId, x, y);
  readonly isNeedCurPower = (target: Pick<MapVo, 'type'>) => this.armies.isNeedCurPower(target);
  readonly checkCanFight = (embattleId?: number) => this.armies.checkCanFight(embattleId);
  /**
   * An argument that is left out arrives as undefined, so a default value has to be set in
   * `MapArmies`, not here.
   */
  readonly getEmbattleAllHeroList = (embattleId: number, max?: number, clearIfUnchanged?: boolean) =>
    this.armies.getEmbattleAllHeroList(embattleId, max, clearIfUnchanged);
  readonly getSelectableHeroList = (embattleId: number) => this.armies.getSelectableHeroList(embattleId);
  readonly getUseGodWeaponDic = (ids: readonly number[]) => this.armies.getUseGodWeaponDic(ids);
  readonly getUsePetDic = (ids: readonly number[]) => this.armies.getUsePetDic(ids);
  readonly getPetBattleId = (petSid: number) => this.armies.getPetBattleId(petSid);
  readonly checkEmbattleListPetVo = (army: Pick<MapEmbattleVo, 'embattleId' | 'petPosList'>, ids: readonly number[]) =>
    this.armies.checkEmbattleListPetVo(army, ids);
  readonly resetTempCampSoldierCount = () => this.armies.resetTempCampSoldierCount();
  readonly updateTempCampSoldier = (changes: readonly number[]) => this.armies.updateTempCampSoldier(changes);
  readonly getTempCampSoldierCount = (armType: number) => this.armies.getTempCampSoldierCount(armType);

  /**
   * From here on the calls go to the logs in the same way, with arguments and results unchanged.
   */
  readonly updateFightLog = (list: readonly MapReportMsgVo[]) => this.logs.updateFightLog(list);
  readonly getFightLogs = (tab: number) => this.logs.getFightLogs(tab);
  readonly deleteLog = (fightIds: readonly string[]) => this.logs.deleteLog(fightIds);
  readonly addInvestigatelogData = (log: InvestigateMsgVo) => this.logs.addInvestigatelogData(log);
  readonly deleteDetectLog = (message: { readonly list: readonly number[] }) => this.logs.deleteDetectLog(message);
  readonly getInvestigatelogData = () => this.logs.getInvestigatelogData();
  readonly getInvestigatelogDataById = (logId: number) => this.logs.getInvestigatelogDataById(logId);
  readonly updateFightLogBubbleMap = (message: Pick<M_MAP_BATTLE_LOG_BUBBLE, 'logs'>) =>
    this.logs.updateFightLogBubbleMap(message);
  readonly updateFightLogBubbleUpdateMap = (message: Pick<M_MAP_BATTLE_LOG_BUBBLE, 'logs'>) =>
    this.logs.updateFightLogBubbleUpdateMap(message);
  readonly delFightLogBubble = (tab: number, id: string | number) => this.logs.delFightLogBubble(tab, id);
  readonly deleteFightLogBubbleData = (tab: number, id: string | number) => this.logs.deleteFightLogBubbleData(tab, id);
  readonly getFightLogBubbleStateByFightId = (tab: number, id: string | number) =>
    this.logs.getFightLogBubbleStateByFightId(tab, id);
  readonly getFightLogBubbleStateByIndex = (tab: number) => this.logs.getFightLogBubbleStateByIndex(tab);
  readonly getFightLogBubbleState = () => this.logs.getFightLogBubbleState();
  readonly refreshMainUIFightLogBubbleState = () => this.logs.refreshMainUIFightLogBubbleState();
}
