import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import type { EventDispatcher } from '#engine/events/EventDispatcher';
import { heroesOutside, petsOf, takePets, weaponsOf } from '#hero/army/armies';
import { bestHeroes } from '#hero/army/bestHeroes';
import { FreeSoldierCount } from '#hero/army/FreeSoldierCount';
import type { HeroVo } from '#hero/own/HeroVo';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { ARMY_PLACES, costsOrders, FIELD_ARMIES, hasTroopsToFight, PARAM_LEAST_TROOPS } from './armyRules';
import { type MapEmbattleHeroVo, MapEmbattleVo } from './MapEmbattleVo';
import type { M_MAP_DEPLOY_LIST, MapEmbattleMsgVo } from './messages';

const ANY_STATE = -1;
const ROYAL_CITIES = 4;
const ARMIES_A_ROYAL_CITY = 3;

export interface MarchOrder {
  readonly embattleId: number;
  readonly posX: number;
  readonly posY: number;
  /** If the army joins a common attack on a field boss, the player who began that attack. */
  readonly attackId?: string;
}

/** The player's armies on the world map. */
export class MapArmies {
  /** The last order to march. It is kept until the map shows the army setting out. */
  mapExpeditionData: MarchOrder | null = null;
  mapExpeditionEmbattleData: MapEmbattleVo | null = null;
  /** The target for the next formation window. The window reads it as it opens, and sets it to null. */
  targetMapVo: MapVo | null = null;

  private armies: Map<number, MapEmbattleVo> | null = null;
  private royalGroups = new Map<number, MapEmbattleVo[]>();
  private unlocked = new Set<number>();
  private readonly freeSoldiers = new FreeSoldierCount();

  constructor(private readonly manager: EventDispatcher) {}

  /**
   * Replaces all records of armies, so a view that holds one must look it up again. `changed` names the armies whose
   * teams the player has changed since the server wrote the list. These teams stay.
   */
  updateEmbattleList({ embattleList }: M_MAP_DEPLOY_LIST, changed: readonly number[] = []): void {
    const teams = new Map(this.armiesOf(changed).map(({ embattleId, team }) => [embattleId, team]));
    this.armies = new Map();
    this.royalGroups = new Map();
    let royalCity = ROYAL_CITIES;
    for (const message of embattleList) {
      const army = file(this.armies, message, teams.get(message.embattleId));
      if (!MapConst.isRoyalBattleTeam(army.embattleId)) continue;
      const group = [army, ...this.getRoyalTeamList(royalCity)];
      this.royalGroups.set(royalCity, group);
      if (group.length === ARMIES_A_ROYAL_CITY) royalCity--;
    }
    this.manager.dispatchEventWith(EventName.UPDATE_EMBATTLE_LIST);
  }

  /** `isChanged` says that the player has changed the army's team since then, so the team stays. */
  updateEmbattleVo(message: MapEmbattleMsgVo, isChanged = false): void {
    if (!this.armies) return;
    const army = file(this.armies, message, isChanged ? this.armies.get(message.embattleId)?.team : null);
    const order = this.mapExpeditionData;
    if (order?.embattleId === army.embattleId && order.posX === army.targetX && order.posY === army.targetY) {
      this.mapExpeditionData = null;
      this.mapExpeditionEmbattleData = army;
    }
    this.manager.dispatchEventWith(EventName.MAP_EMBATTLE_UPDATE, false, army);
  }

  updateUnlockDeploy(ids: readonly number[]): void {
    this.unlocked = new Set(ids);
  }

  getHasUnlockDeployById(id: number): boolean {
    return this.unlocked.has(id);
  }

  getUnlockDeployNum(): number {
    return this.unlocked.size;
  }

  getEmbattleVoById(id: number): MapEmbattleVo | null {
    return this.armies?.get(id) ?? null;
  }

  /** The army's six places. */
  getEmbattleList(id: number): MapEmbattleHeroVo[] {
    return this.getEmbattleVoById(id)?.heroList ?? [];
  }

  /** The ids of the army's heroes, without the empty places. */
  getBattleHeroIds(id: number): number[] {
    return this.getEmbattleList(id).flatMap(({ heroId }) => heroId || []);
  }

  /** The id of the army in which the hero stands, or 0. */
  getHeroEmbattleId(heroId: number): number {
    return this.all.find(({ embattleId }) => this.getBattleHeroIds(embattleId).includes(heroId))?.embattleId ?? 0;
  }

  /** The field armies, sorted by id. A locked army counts as idle. */
  getTeamListByState(state: number = ANY_STATE): MapEmbattleVo[] {
    return this.armiesOf(FIELD_ARMIES).filter(({ fightState }) => state === ANY_STATE || fightState === state);
  }

  getCityWallTeamList(): MapEmbattleVo[] {
    return this.all.filter(({ embattleId }) => MapConst.isCityDefendTeam(embattleId));
  }

  getRoyalTeamList(royalCity: number): readonly MapEmbattleVo[] {
    return this.royalGroups.get(royalCity) ?? [];
  }

  getEmbattleCanChang(id: number): boolean {
    return this.getEmbattleVoById(id)?.isLeisure ?? true;
  }

  checkEmbattleListCanChangeCamp(): boolean {
    return this.all.every(({ isLeisure }) => isLeisure);
  }

  getCityWarExpeditionTeamCount(attackerId: string, x: number, y: number): number {
    const joins = (army: MapEmbattleVo) =>
      army.cityWarFirstAtkId === attackerId && army.targetX === x && army.targetY === y;
    return this.all.filter((army) => (army.isAttack || army.isCityWarDone) && joins(army)).length;
  }

  isNeedCurPower({ type }: Pick<MapVo, 'type'>): boolean {
    return costsOrders(type);
  }

  checkCanFight(embattleId = 0): boolean {
    const standing = this.getEmbattleList(embattleId).flatMap(({ heroVo }) => heroVo ?? []);
    const leastShare = param(PARAM_LEAST_TROOPS);
    return standing.length > 0 && standing.every((hero) => hasTroopsToFight(hero, leastShare));
  }

  /** The heroes for the army's places that the "fill" button would choose. Empty if they stand there already. */
  getEmbattleAllHeroList(embattleId: number, max = ARMY_PLACES.length, clearIfUnchanged = true): (HeroVo | null)[] {
    return bestHeroes(this, embattleId, max, clearIfUnchanged);
  }

  getSelectableHeroList(embattleId: number): Map<number, HeroVo[]> {
    return heroesOutside(embattleId, (heroId) => this.getHeroEmbattleId(heroId));
  }

  getUseGodWeaponDic(ids: readonly number[]): Map<number, number> {
    return weaponsOf(this.armiesOf(ids), ({ embattleId }) => embattleId);
  }

  getUsePetDic(ids: readonly number[]): Map<number, number> {
    return petsOf(this.armiesOf(ids), ({ embattleId }) => embattleId);
  }

  getPetBattleId(petSid: number): MapEmbattleVo | null {
    return this.all.find(({ petPosList }) => petPosList.some(({ sid }) => sid === petSid)) ?? null;
  }

  checkEmbattleListPetVo(army: Pick<MapEmbattleVo, 'embattleId' | 'petPosList'>, ids: readonly number[]): void {
    takePets(army.petPosList, this.armiesOf(ids.filter((id) => id !== army.embattleId)));
  }

  resetTempCampSoldierCount(): void {
    this.freeSoldiers.resetTempCampSoldierCount();
  }

  updateTempCampSoldier(changes: readonly number[]): void {
    this.freeSoldiers.updateTempCampSoldier(changes);
  }

  getTempCampSoldierCount(armType: number): number {
    return this.freeSoldiers.getTempCampSoldierCount(armType);
  }

  private get all(): MapEmbattleVo[] {
    return [...(this.armies?.values() ?? [])];
  }

  private armiesOf(ids: readonly number[]): MapEmbattleVo[] {
    return ids.flatMap((id) => this.getEmbattleVoById(id) ?? []);
  }
}

function file(
  armies: Map<number, MapEmbattleVo>,
  message: MapEmbattleMsgVo,
  changedTeam?: MapEmbattleVo['team'] | null,
): MapEmbattleVo {
  const army = armies.get(message.embattleId) ?? new MapEmbattleVo();
  armies.set(message.embattleId, army);
  return Object.assign(army.setData(message), changedTeam);
}
