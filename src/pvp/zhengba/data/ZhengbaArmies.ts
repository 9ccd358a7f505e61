import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { heroesOutside, petsOf, takePets, weaponsOf } from '#hero/army/armies';
import { FreeSoldierCount } from '#hero/army/FreeSoldierCount';
import { HeroBattleInfoVo, type HeroBattleVo } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { ZhengbaArmyOpType } from './constants';
import type {
  M_ZHENGBA_ARMY_LIST,
  M_ZHENGBA_UNLOCK_DEPLOY_IDS,
  M_ZHENGBA_UPDATE_ARMY,
  ZhengbaArmyInfoMsgVo,
} from './messages';
import { ZhengbaArmyInfoVo } from './records';

const { ATTACK, BATTLE } = ZhengbaArmyOpType;

const byNumber = (a: ZhengbaArmyInfoVo, b: ZhengbaArmyInfoVo) => a.armyNumber - b.armyNumber;

/** The player's armies in the contest. */
export class ZhengbaArmies {
  /**
   * The armies, sorted by number. An update replaces an army's record, so a view that holds one must look it up again.
   */
  armyInfoList: readonly ZhengbaArmyInfoVo[] = [];
  private unlocked: readonly number[] = [];
  private readonly freeSoldiers = new FreeSoldierCount();
  /**
   * New armies that the player is setting up, by their numbers. Null until the server's list has come, since none can
   * be set up before.
   */
  private newTeams: Record<number, HeroBattleInfoVo> | null = null;

  /**
   * `changed` has the numbers of the armies whose teams the player has changed since the server wrote the message. These
   * teams stay.
   */
  updateArmyInfoList({ armyList }: M_ZHENGBA_ARMY_LIST, changed: readonly number[] = []): void {
    this.armyInfoList = this.recordsOf(armyList, changed);
    this.newTeams = {};
    GameDispatcher.send(EventName.ZHENGBA_ARMY_LIST_UPDATE);
  }

  updateArmies({ armyList }: M_ZHENGBA_UPDATE_ARMY, changed: readonly number[] = []): void {
    const armies = this.recordsOf(armyList, changed);
    const others = this.armyInfoList.filter((old) => armies.every(({ armyNumber }) => armyNumber !== old.armyNumber));
    this.armyInfoList = [...others, ...armies].sort(byNumber);
    for (const { formationId } of armyList) GameDispatcher.send(EventName.ZHENGBA_ARMY_UPDATE, { formationId });
  }

  updateUnlockDeployIds({ ids }: M_ZHENGBA_UNLOCK_DEPLOY_IDS): void {
    this.unlocked = ids;
    GameDispatcher.send(EventName.ZHENGBA_UNLOCKED_ARMY_UPDATE);
  }

  isDeployIdUnlock(armyNumber: number): boolean {
    return this.unlocked.includes(armyNumber);
  }

  getArmyInfo(armyNumber: number): ZhengbaArmyInfoVo | null {
    return this.armyInfoList.find((army) => army.armyNumber === armyNumber) ?? null;
  }

  /**
   * The record for an army that has never been set up, and so isn't in the server's list. Null until there is a list.
   */
  getNewTeam(armyNumber: number): HeroBattleInfoVo | null {
    if (!this.newTeams) return null;
    this.newTeams[armyNumber] ??= new HeroBattleInfoVo();
    return this.newTeams[armyNumber];
  }

  getHasHeroArmyList(): ZhengbaArmyInfoVo[] {
    return this.armyInfoList.filter(({ deployList }) => deployList.some(({ heroId }) => heroId));
  }

  /** The army's heroes, without the empty places. */
  getArmyHeroes(armyNumber: number): HeroVo[] {
    const heroes = HeroManager.getInstance();
    return this.getEmbattleList(armyNumber).flatMap(({ heroId }) => (heroId && heroes.getOneHeroInfoMsg(heroId)) || []);
  }

  getArmyTroops(armyNumber: number): number {
    return this.getArmyHeroes(armyNumber).reduce((sum, { zhengbaHp }) => sum + zhengbaHp, 0);
  }

  /** The armies that stand in this city. Marching ones and those without heroes don't count. */
  getArmiesInCity(cityId: number): ZhengbaArmyInfoVo[] {
    return this.getHasHeroArmyList().filter((army) => army.cityId === cityId && !army.isMarching);
  }

  getArmyNumInCity(cityId: number): number {
    return this.getArmiesInCity(cityId).length;
  }

  hasArmyInCity(cityId: number): boolean {
    return this.getArmyNumInCity(cityId) > 0;
  }

  hasArmyInCityBattle(cityId: number): boolean {
    return this.getArmiesInCity(cityId).some(({ actionState }) => actionState === ATTACK || actionState === BATTLE);
  }

  /** The army's six places. */
  getEmbattleList(armyNumber: number): HeroBattleVo[] {
    return this.getArmyInfo(armyNumber)?.deployList ?? [];
  }

  /** The number of the army in which the hero stands, or 0. */
  getHeroEmbattleId(heroId: number): number {
    return this.armyInfoList.find(({ deployList }) => deployList.some((at) => at.heroId === heroId))?.armyNumber ?? 0;
  }

  getSelectableHeroList(armyNumber: number): Map<number, HeroVo[]> {
    return heroesOutside(armyNumber, (heroId) => this.getHeroEmbattleId(heroId));
  }

  getEmbattleCanChang(armyNumber: number): boolean {
    return this.getArmyInfo(armyNumber)?.isLeisure ?? true;
  }

  getUseGodWeaponDic(armyNumbers: readonly number[]): Map<number, number> {
    return weaponsOf(this.armiesOf(armyNumbers), ({ armyNumber }) => armyNumber);
  }

  getUsePetDic(armyNumbers: readonly number[]): Map<number, number> {
    return petsOf(this.armiesOf(armyNumbers), ({ armyNumber }) => armyNumber);
  }

  checkEmbattleListPetVo(
    army: Pick<ZhengbaArmyInfoVo, 'armyNumber' | 'petPosList'>,
    armyNumbers: readonly number[],
  ): void {
    takePets(army.petPosList, this.armiesOf(armyNumbers.filter((number) => number !== army.armyNumber)));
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

  private armiesOf(armyNumbers: readonly number[]): ZhengbaArmyInfoVo[] {
    return armyNumbers.flatMap((number) => this.getArmyInfo(number) ?? []);
  }

  private recordsOf(armies: readonly ZhengbaArmyInfoMsgVo[], changed: readonly number[]): ZhengbaArmyInfoVo[] {
    const records = armies.map((message) => {
      const army = new ZhengbaArmyInfoVo().setData(message);
      return changed.includes(army.armyNumber) ? Object.assign(army, this.chosenTeam(army.armyNumber)) : army;
    });
    return records.sort(byNumber);
  }

  /** What the player has chosen for the army, whether the server has it in its list yet or not. */
  private chosenTeam(armyNumber: number): Partial<ZhengbaArmyInfoVo> {
    const army = this.getArmyInfo(armyNumber);
    if (army) return { deployList: army.deployList, godWeaponId: army.godWeaponId, petPosList: army.petPosList };
    const team = this.newTeams?.[armyNumber];
    return team ? { deployList: team.heroList, godWeaponId: team.godWeaponId, petPosList: team.petList } : {};
  }
}
