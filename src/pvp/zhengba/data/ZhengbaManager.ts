/*
 * Keeps the client's picture of the contest: cities, other players' marches, the capital's armies
 * and the free duels and calls. Each `update` method takes a server message, stores fresh records
 * and only then sends an event, so listeners can read the new state at once. The player's own
 * armies and the config tables live in two parts, `armies` and `tables`, to which many getters
 * here just pass on. The questions about duels and inspiration combine these parts with the city
 * states.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { isOwnId } from '../../shared/Combatant';
import { TEXT_ARMIES_FIGHTING, TEXT_INSPIRED_ALREADY, TEXT_NO_ARMY_HERE, TEXT_NO_BATTLE } from '../texts';
import type { M_ZHENGBA_BATTLE_CITY_PANEL } from './battleMessages';
import type { ZhengbaCityCfgVo } from './configs';
import { ContestCityState, ZhengbaArmyOpType } from './constants';
import type * as wire from './messages';
import {
  ZhengbaArmyDeployDetailVo,
  type ZhengbaArmyInfoVo,
  ZhengbaArmyMoveInfoVo,
  ZhengbaCapitalArmyVo,
  ZhengbaCityInfoVo,
} from './records';
import { refusal } from './refusal';
import { ZhengbaArmies } from './ZhengbaArmies';
import { ZhengbaTables } from './ZhengbaTables';

/** The changes in other players' marches that the last message has brought. */
class MarchChanges {
  addList: ZhengbaArmyMoveInfoVo[] = [];
  updateList: ZhengbaArmyMoveInfoVo[] = [];
  deleteList: ZhengbaArmyMoveInfoVo[] = [];

  /**
   * Puts new arrays in place instead of emptying the old ones, so a list taken from an earlier
   * message keeps its content.
   */
  clear(): void {
    this.addList = [];
    this.updateList = [];
    this.deleteList = [];
  }
}

/** What the client knows of the contest's map. */
export class ZhengbaManager extends Manager {
  readonly tables = this.kept(new ZhengbaTables());
  readonly armies = new ZhengbaArmies();
  isZhengbaMapCreate = false;
  /** The cities on the screen or close to it. Empty while the map isn't shown. */
  screenCityIds: readonly number[] = [];
  /** The city whose buttons are open; 0 for none. */
  opCityId = 0;
  /**
   * Other players' marches that were still running at the last message, one for each owner and
   * army number. A march that ends in the meantime stays here until the next message.
   */
  otherArmyMoveList: ZhengbaArmyMoveInfoVo[] = [];
  readonly otherArmyMoveInfo = new MarchChanges();
  /** The armies in the capital, the weakest first. */
  capitalArmyList: ZhengbaCapitalArmyVo[] = [];
  armyDeployDetailVo: ZhengbaArmyDeployDetailVo | null = null;
  /**
   * Holds only cities that the server has sent. For others, the getters below fall back to peace
   * and the first camp.
   */
  private readonly cities = new Map<number, ZhengbaCityInfoVo>();
  private freeDuels = 0;
  private freeCalls = 0;

  updateCityList(message: wire.M_ZHENGBA_CITY_LIST): void {
    // The message has the full list, so cities that it lacks must go. `updateCities` then fills
    // the map and sends the event.
    this.cities.clear();
    this.updateCities(message);
  }

  updateCities({ cityList }: wire.M_ZHENGBA_UPDATE_CITY): void {
    // A new record replaces the old one, so a view that holds a city's record must look it up
    // again.
    for (const city of cityList) this.cities.set(city.cityId, new ZhengbaCityInfoVo().setData(city));
    GameDispatcher.send(EventName.ZHENGBA_CITY_UPDATE);
  }

  /**
   * Merges a message into the known marches and notes what changed. A march is identified by its
   * owner and army number, not by its route, so a new leg replaces the one before.
   */
  updateOthersArmyMoveInfo({ list }: wire.M_ZHENGBA_OTHERS_ARMY_MOVE): void {
    const now = GameManager.getInstance().clientTime;
    const changes = this.otherArmyMoveInfo;
    // The player's own marches are left out, since his armies are kept in `armies`.
    const news = list.map((march) => new ZhengbaArmyMoveInfoVo().setData(march)).filter(({ id }) => !isOwnId(id));
    const isRunning = ({ endTime }: ZhengbaArmyMoveInfoVo) => endTime > now;
    changes.clear();
    // Holds known marches that have run out and those that were over on arrival. If an army's old
    // leg has ended and the message brings its next one, the army is in both `deleteList` and
    // `addList`.
    changes.deleteList = [...this.otherArmyMoveList, ...news].filter((march) => !isRunning(march));
    const kept = this.otherArmyMoveList.filter(isRunning);
    // Counted before the loop, because new marches are appended behind the known ones.
    const known = kept.length;
    for (const march of news.filter(isRunning)) {
      const at = kept.findIndex(({ id, armyNumber }) => id === march.id && armyNumber === march.armyNumber);
      // An unknown march goes to the end and a known one keeps its place. `kept` comes from
      // `filter`, so the old list isn't touched.
      kept[at < 0 ? kept.length : at] = march;
      if (at >= 0) changes.updateList.push(march);
    }
    // Cut out after the loop, so a march that came twice is here once, in its last form. With 2
    // known marches, the new ones start at index 2.
    changes.addList = kept.slice(known);
    this.otherArmyMoveList = kept;
    GameDispatcher.send(EventName.ZHENGBA_OTHER_ARMY_MOVE_INFO_UPDATE);
  }

  updateCapitalArmyList({ armyList }: wire.M_ZHENGBA_CAPITAL_ARMY_LIST): void {
    // Armies with a strength of 0 are left out. The sort works on the new list and leaves the
    // message as it is.
    this.capitalArmyList = armyList
      .filter(({ armyFight }) => armyFight)
      .map((army) => new ZhengbaCapitalArmyVo().setData(army))
      .sort((a, b) => a.armyFight - b.armyFight);
    GameDispatcher.send(EventName.ZHENGBA_CAPITAL_ARMY_LIST_UPDATE);
  }

  updateArmyDeployDetail(message: wire.M_ZHENGBA_ARMY_DEPLOY_DETAIL): void {
    this.armyDeployDetailVo = new ZhengbaArmyDeployDetailVo().setData(message);
    GameDispatcher.send(EventName.ZHENGBA_ARMY_DEPLOY_DETAIL_UPDATE);
  }

  updateFreeTimes({ pkTimes, callTimes }: M_ZHENGBA_BATTLE_CITY_PANEL): void {
    this.freeDuels = pkTimes.value;
    this.freeCalls = callTimes.value;
    GameDispatcher.send(EventName.ZHENGBA_FREE_TIMES_UPDATE);
  }

  getPKTimes(): number {
    return this.freeDuels;
  }

  getCallTimes(): number {
    return this.freeCalls;
  }

  getCityInfoVo(cityId: number): ZhengbaCityInfoVo | null {
    return this.cities.get(cityId) ?? null;
  }

  getCityStateById(cityId: number): number {
    return this.getCityInfoVo(cityId)?.state ?? ContestCityState.PEACE;
  }

  /**
   * The camp that holds the city. Until the server has sent the city, this is the camp to which it belongs at first.
   */
  getCityCamp(cityId: number): number {
    // `??` falls back only on a missing value, so a camp of 0 from the server counts and isn't
    // replaced by the first camp.
    return this.getCityInfoVo(cityId)?.camp ?? this.tables.getCityCfgById(cityId)?.initCamp ?? 0;
  }

  /**
   * The checks run in a fixed order: an army in the city, then a battle, then no inspiration so
   * far. If several fail, the player is told the first reason.
   */
  checkInspire(cityId: number, showTips = false): boolean {
    if (!this.armies.hasArmyInCity(cityId)) return refusal(showTips, TEXT_NO_ARMY_HERE);
    if (this.getCityStateById(cityId) !== ContestCityState.BATTLE) return refusal(showTips, TEXT_NO_BATTLE);
    return !this.getCityInfoVo(cityId)?.inspireNum || refusal(showTips, TEXT_INSPIRED_ALREADY);
  }

  /** The player's first army in this city that isn't fighting; NaN if there is none. */
  getCanPKFormationIdInCity(cityId: number, showTips = false): number {
    const armies = this.armies.getArmiesInCity(cityId);
    // The list is sorted by army number, so this is the lowest number that is free. An army in the
    // ATTACK state still counts as free.
    const free = armies.find(({ actionState }) => actionState !== ZhengbaArmyOpType.BATTLE);
    if (!free) refusal(showTips, armies.length ? TEXT_ARMIES_FIGHTING : TEXT_NO_ARMY_HERE);
    // NaN doesn't equal itself, so a caller has to test the result with `Number.isNaN`, not with
    // `===`.
    return free?.formationId ?? Number.NaN;
  }

  /**
   * Takes the first army in the city even if it is fighting, unlike the duel above. NaN if there
   * is none.
   */
  getCanInspireFormationIdInCity(cityId: number, showTips = false): number {
    const [army] = this.armies.getArmiesInCity(cityId);
    if (!army) refusal(showTips, TEXT_NO_ARMY_HERE);
    return army?.formationId ?? Number.NaN;
  }

  // Many features ask the manager for these values, so it passes them on from its parts.

  get cityCfgList(): ZhengbaCityCfgVo[] {
    return this.tables.cityCfgList;
  }

  get armyMoveSpeed(): number {
    return this.tables.armyMoveSpeed;
  }

  /**
   * Arrow functions keep their `this`, so these can be handed on as plain callbacks.
   */
  readonly getCityCfgById = (cityId: number) => this.tables.getCityCfgById(cityId);
  readonly getCityCfgNameById = (cityId: number) => this.tables.getCityCfgNameById(cityId);
  readonly getCapitalCity = (camp: number) => this.tables.getCapitalCity(camp);
  readonly getBuildingPos = (posId: number) => this.tables.getBuildingPos(posId);
  readonly getBuildingRes = (resId: number) => this.tables.getBuildingRes(resId);
  readonly getArmyStateCfg = (state: number) => this.tables.getArmyStateCfg(state);
  readonly getBuildButtonCfg = (id: number) => this.tables.getBuildButtonCfg(id);
  readonly getBuildButtonCfgList = () => this.tables.getBuildButtonCfgList();
  readonly getCityPathCfgList = () => this.tables.getCityPathCfgList();

  readonly isDeployIdUnlock = (armyNumber: number) => this.armies.isDeployIdUnlock(armyNumber);
  readonly getArmyInfo = (armyNumber: number) => this.armies.getArmyInfo(armyNumber);
  readonly getHasHeroArmyList = () => this.armies.getHasHeroArmyList();
  readonly getArmyTroops = (armyNumber: number) => this.armies.getArmyTroops(armyNumber);
  readonly getArmyNumInCity = (cityId: number) => this.armies.getArmyNumInCity(cityId);
  readonly hasArmyInCity = (cityId: number) => this.armies.hasArmyInCity(cityId);
  readonly hasArmyInCityBattle = (cityId: number) => this.armies.hasArmyInCityBattle(cityId);
  readonly getEmbattleList = (armyNumber: number) => this.armies.getEmbattleList(armyNumber);
  readonly getHeroEmbattleId = (heroId: number) => this.armies.getHeroEmbattleId(heroId);
  readonly getSelectableHeroList = (armyNumber: number) => this.armies.getSelectableHeroList(armyNumber);
  readonly getEmbattleCanChang = (armyNumber: number) => this.armies.getEmbattleCanChang(armyNumber);
  readonly getUseGodWeaponDic = (armyNumbers: readonly number[]) => this.armies.getUseGodWeaponDic(armyNumbers);
  readonly getUsePetDic = (armyNumbers: readonly number[]) => this.armies.getUsePetDic(armyNumbers);
  readonly checkEmbattleListPetVo = (
    army: Pick<ZhengbaArmyInfoVo, 'armyNumber' | 'petPosList'>,
    armyNumbers: readonly number[],
  ) => this.armies.checkEmbattleListPetVo(army, armyNumbers);
  readonly resetTempCampSoldierCount = () => this.armies.resetTempCampSoldierCount();
  readonly updateTempCampSoldier = (changes: readonly number[]) => this.armies.updateTempCampSoldier(changes);
  readonly getTempCampSoldierCount = (armType: number) => this.armies.getTempCampSoldierCount(armType);
}
