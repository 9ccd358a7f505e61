import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { ModelDir } from '#core/model/ModelDir';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { isOwnId } from '../../shared/Combatant';
import type * as wire from '../data/battleMessages';
import {
  ZhengbaBattleCityArmyListVo,
  ZhengbaBattleCityBattleLogVo,
  ZhengbaBattleCityCallUpVo,
  ZhengbaBattleCityLogVo,
  ZhengbaBattleCityReportVo,
} from '../data/battleRecords';
import { type BattlePosRow, ZhengbaBattlePosCfgVo, type ZhengbaFormationVo } from '../data/configs';
import {
  ContestCityState,
  ContestParam,
  ZhengbaCampType,
  ZhengbaCityBattleType,
  ZhengbaCityBattleVideoType,
} from '../data/constants';
import { refusal } from '../data/refusal';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { TEXT_NO_ARMY_HERE, TEXT_NO_BATTLE, TEXT_NO_DUELS_HERE } from '../texts';

const TEXT_STILL_CALLING = 1020035;
/** The city whose formations are used for the videos of all cities. */
const MODEL_CITY = 20102;
const DUEL_SLOTS = [1, 2];
/** A fight with fewer milliseconds left isn't shown any more. */
const SHORTEST_SHOW = 700;

const map = () => ZhengbaManager.getInstance();
const now = () => GameManager.getInstance().clientTime;

/** The milliseconds until the fight ends; below 0 if it is over. */
export const timeLeftOf = ({ overTime }: ZhengbaBattleCityReportVo): number => 1000 * (overTime - now());

/** How many armies each camp has in a city's battle. */
class CityBaseInfo {
  cityId = 0;
  camp = 0;
  /** The number of armies for each camp. */
  countList: number[] = [];

  refresh({ city_id, wei, shu, wu, qun }: wire.ZhengbaBattleCityCounterMsgVo): this {
    this.cityId = city_id;
    this.camp = map().getCityCamp(city_id);
    this.countList = [];
    this.countList[ZhengbaCampType.WEI] = wei.value;
    this.countList[ZhengbaCampType.SHU] = shu.value;
    this.countList[ZhengbaCampType.WU] = wu.value;
    this.countList[ZhengbaCampType.QUN] = qun.value;
    return this;
  }
}

interface FightZhengbaPlaybackResultVo {
  /** The fight's entry in the log. The server may send a fight without it. */
  readonly battleLogInfo?: ZhengbaBattleCityBattleLogVo;
}

class CityBattle {
  armyReport: ZhengbaBattleCityReportVo | null = null;
  /** The duels that no video has shown yet. */
  duels: ZhengbaBattleCityReportVo[] = [];
  readonly takenSlots = new Set<number>();
  counts: CityBaseInfo | null = null;
}

/** What the server has sent about the battles over the contest's cities, and about calls for help. */
export class ZhengbaCityBattleManager extends Manager {
  cityArmyListVo: ZhengbaBattleCityArmyListVo | null = null;
  /** The log of the city whose window was opened last, the oldest line first. */
  warLog: readonly ZhengbaBattleCityLogVo[] = [];
  battleLogList: readonly ZhengbaBattleCityBattleLogVo[] = [];
  /** The fight that is being replayed. */
  fightZhengbaPlaybackResultVo: FightZhengbaPlaybackResultVo | null = null;
  /** The calls for help, sorted by their end. */
  private calls: ZhengbaBattleCityCallUpVo[] = [];
  private readonly battles = new Map<number, CityBattle>();
  private readonly positions = this.kept(new Map<number, ZhengbaBattlePosCfgVo>());

  /** Reads the table. A row's id is the city's id followed by one digit for the defenders' direction. */
  parseBattlePositions(table: Readonly<Record<string, BattlePosRow>>): void {
    for (const [id, row] of Object.entries(table))
      this.positions.set(+id, new ZhengbaBattlePosCfgVo().setData(+id, row));
  }

  get screenCityIds(): readonly number[] {
    return map().screenCityIds;
  }

  updateReport(message: wire.M_ZHENGBA_BATTLE_CITY_REPORT): void {
    const report = new ZhengbaBattleCityReportVo().setData(message.report);
    const { cityId } = report;
    const isDuel = report.type !== ZhengbaCityBattleType.ARMY_BATTLE;
    if (isDuel) this.waitingDuels(cityId).push(report);
    else this.battleOf(cityId).armyReport = report;
    if (!this.checkCityIsInScene(cityId)) GameDispatcher.send(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
    else if (isDuel || timeLeftOf(report) >= SHORTEST_SHOW) {
      GameDispatcher.send(EventName.SHOW_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
    }
  }

  updateBattleCityCounter({ counter }: wire.M_ZHENGBA_BATTLE_CITY_COUNTER): void {
    for (const entry of counter) {
      const cityId = entry.city_id;
      this.battleOf(cityId).counts = new CityBaseInfo().refresh(entry);
      if (!this.checkIsStillCanBattle(cityId))
        GameDispatcher.send(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
      else if (this.checkCityIsInScene(cityId) && this.checkIsValidArmyBattleReport(cityId)) {
        GameDispatcher.send(EventName.SHOW_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
      }
    }
    if (SceneManager.getInstance().inZhengbaMap() && map().isZhengbaMapCreate) {
      GameDispatcher.send(EventName.ZHENGBA_BATTLE_CITY_COUNTER_UPDATE);
    }
  }

  updateCityArmyList(message: wire.M_ZHENGBA_BATTLE_CITY_ARMY_LIST): void {
    this.cityArmyListVo = new ZhengbaBattleCityArmyListVo().setData(message);
    GameDispatcher.send(EventName.ZHENGBA_BATTLE_CITY_ARMY_LIST_UDPATE);
  }

  updateWarLog({ logList }: wire.M_ZHENGBA_BATTLE_CITY_LOG_LIST): void {
    this.warLog = logList.map((line) => new ZhengbaBattleCityLogVo().setData(line));
    GameDispatcher.send(EventName.ZHENGBA_BATTLE_CITY_LOG_LIST_UPDATE);
  }

  setBattleCityBattleLogList({ cityId, logList }: wire.M_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST): void {
    this.battleLogList = logList.map((log) =>
      Object.assign(new ZhengbaBattleCityBattleLogVo().setData(log), { cityId }),
    );
    GameDispatcher.send(EventName.ZHENGBA_BATTLE_CITY_BATTLE_LOG_UPDATE, cityId);
  }

  updateCallUpList({ callUpList }: Pick<wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_LIST, 'callUpList'>): void {
    for (const record of callUpList) {
      const call = new ZhengbaBattleCityCallUpVo().setData(record);
      this.calls = this.calls.filter(({ id }) => id !== call.id);
      if (call.count !== param(ContestParam.CALL_ANSWERS)) this.calls.push(call);
    }
    this.calls.sort((a, b) => a.overTime - b.overTime || a.id - b.id);
  }

  deleteCallUp({ idList }: wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_DELETE): void {
    this.calls = this.calls.filter(({ id }) => idList.every(({ value }) => value !== id));
    GameDispatcher.send(EventName.ZHENGBA_CALL_UP_LIST_UPDATE);
  }

  /**
   * Forgets the calls for help. Use this when messages may have been missed and the server is about to send the valid
   * calls again.
   */
  forgetCalls(): void {
    this.calls = [];
  }

  /** The calls that haven't ended yet. */
  getAllCallInfo(): ZhengbaBattleCityCallUpVo[] {
    return this.calls.filter(({ overTime }) => overTime > now());
  }

  checkPlayerCallUpStillUsing(showTips = false): boolean {
    const own = this.getAllCallInfo().find(({ playerId }) => isOwnId(playerId));
    if (own) refusal(showTips, TEXT_STILL_CALLING, map().getCityCfgNameById(own.cityId));
    return !!own;
  }

  /** The army with which the player can call for help in this city; NaN if he has none there. */
  getCallCallUpFormationIdInCity(cityId: number, showTips = false): number {
    const [army] = map().armies.getArmiesInCity(cityId);
    if (!army) refusal(showTips, TEXT_NO_ARMY_HERE);
    return army?.formationId ?? Number.NaN;
  }

  checkCityIsInBattle(cityId: number, showTips = false): boolean {
    return this.checkIsStillCanBattle(cityId) || refusal(showTips, TEXT_NO_BATTLE);
  }

  checkThisCityCanPK(cityId: number, showTips = false): boolean {
    return !!map().getCityCfgById(cityId)?.solo || refusal(showTips, TEXT_NO_DUELS_HERE);
  }

  checkIsStillCanBattle(cityId: number): boolean {
    return map().getCityStateById(cityId) === ContestCityState.BATTLE;
  }

  checkCityIsInScene(cityId: number): boolean {
    return this.screenCityIds.includes(cityId);
  }

  getFightingCityList(): number[] {
    return this.screenCityIds.filter((cityId) => this.checkIsStillCanBattle(cityId));
  }

  getCityBaseInfo(cityId: number): CityBaseInfo | null {
    return this.battleOf(cityId).counts;
  }

  getArmyReport(cityId: number): ZhengbaBattleCityReportVo | null {
    return this.battleOf(cityId).armyReport;
  }

  /** The milliseconds until the end of the present fight between armies; below 0 if there is none. */
  getReportStillTime(cityId: number): number {
    const report = this.getArmyReport(cityId);
    return report ? timeLeftOf(report) : -1;
  }

  checkIsValidArmyBattleReport(cityId: number): boolean {
    return this.getReportStillTime(cityId) > 0;
  }

  /** Whether a duel is waiting and there is a free place to show it. */
  checkSinglePickReport(cityId: number): boolean {
    return this.waitingDuels(cityId).length > 0 && this.battleOf(cityId).takenSlots.size < DUEL_SLOTS.length;
  }

  popSinglePickReport(cityId: number): ZhengbaBattleCityReportVo | null {
    return this.waitingDuels(cityId).shift() ?? null;
  }

  getAndSetSinglePickIndex(cityId: number): number {
    const { takenSlots } = this.battleOf(cityId);
    const slot = DUEL_SLOTS.find((each) => !takenSlots.has(each)) ?? DUEL_SLOTS[0];
    takenSlots.add(slot);
    return slot;
  }

  resetSinglePickIndex(cityId: number, index: number): void {
    this.battleOf(cityId).takenSlots.delete(index);
  }

  getCityBattleDefenderFace(cityId: number): ModelDir {
    return map().getCityCfgById(cityId)?.face || ModelDir.LEFT_DOWN;
  }

  /** The direction in which a duel's defender faces. It doesn't depend on the city. */
  getCityBattlePKDefenderFace(_cityId: number): ModelDir {
    return ModelDir.LEFT;
  }

  getWorldBattlePosDataCfg(cityId: number, defenderDir: ModelDir): ZhengbaBattlePosCfgVo | null {
    return this.positions.get(10 * cityId + defenderDir) ?? null;
  }

  getVideoFormation(
    defenderDir: ModelDir,
    videoType: number,
    cityId = MODEL_CITY,
  ): [attackers: readonly ZhengbaFormationVo[], defenders: readonly ZhengbaFormationVo[]] {
    const { attackFormation = [], guardFormation = [] } = this.getWorldBattlePosDataCfg(cityId, defenderDir) ?? {};
    const isDuel = videoType === ZhengbaCityBattleVideoType.SINGLE_PICK;
    return [isDuel ? attackFormation.slice(0, 1) : attackFormation, guardFormation.slice(0, 1)];
  }

  private waitingDuels(cityId: number): ZhengbaBattleCityReportVo[] {
    const battle = this.battleOf(cityId);
    battle.duels = battle.duels.filter((report) => timeLeftOf(report) > 0);
    return battle.duels;
  }

  private battleOf(cityId: number): CityBattle {
    const battle = this.battles.get(cityId) ?? new CityBattle();
    this.battles.set(cityId, battle);
    return battle;
  }
}
