import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { cityLevel } from '#maincity/level/cityLevel';
import type { PetQueuePosVo } from '../pet/PetQueuePosVo';
import { HeroBattleInfoVo, type HeroBattleVo, PLACES } from './HeroBattleInfoVo';
import type { HeroManager } from './HeroManager';
import type { HeroVo } from './HeroVo';
import { byFight } from './heroOrder';
import { armiesOfHeroes, cultivationOfHeroes } from './questions';
import type { HeroBattleListMsgVo } from './records';
import { chooseWithin, groupOfTeam, LIMIT_MET, type Limit, queryListByLimit } from './teamRules';

/** The player's teams. The places of the teams are the only record of where a hero stands. */
export class HeroTeams {
  private teams = new Map<number, HeroBattleInfoVo>();

  constructor(private readonly heroes: HeroManager) {}

  /** Replaces all teams except for those in `kept`, which have changes that the server doesn't know yet. */
  updateBattleList(list: readonly HeroBattleListMsgVo[], kept: readonly number[] = []): void {
    const changed = kept.map((battleId) => [battleId, this.getBattleInfoVo(battleId)] as const);
    const told = list.map((team) => [team.battleId.value, new HeroBattleInfoVo().setData(team)] as const);
    this.teams = new Map([...told, ...changed]);
    this.heroes.dispatchEventWith(EventName.HERO_BATTLE_UPDATE);
  }

  /** Removes a hero from all teams, since the player no longer has him. */
  removeHero(heroId: number): void {
    for (const team of this.teams.values()) {
      for (const place of team.heroList) if (place.heroId === heroId) place.heroId = 0;
    }
  }

  /** A team. One that was never saved has six empty places. */
  getBattleInfoVo(battleId: number): HeroBattleInfoVo {
    const team = this.teams.get(battleId) ?? new HeroBattleInfoVo(battleId);
    this.teams.set(battleId, team);
    return team;
  }

  getBattleHeroList(battleId: number): HeroBattleVo[] {
    return this.getBattleInfoVo(battleId).heroList;
  }

  /** The ids of the heroes by place; 0 for an empty one. */
  getBattleHeroIds(battleId: number): number[] {
    return this.getBattleHeroList(battleId).map(({ heroId }) => heroId);
  }

  initEmbattleHeroIds(battleId: number, heroIds: readonly number[]): void {
    for (const place of this.getBattleHeroList(battleId)) place.heroId = heroIds[place.place - 1] ?? 0;
  }

  /** Call this after changing the places of a team. Heads and red dots depend on them. */
  updateBattleHeroIdsDic(): void {
    this.heroes.dispatchEventWith(EventName.HERO_BATTLE_PLACES_CHANGE);
  }

  updateBattleFight(): void {
    this.heroes.dispatchEventWith(EventName.HERO_BATTLE_FIGHT_UPDATE);
  }

  getBattleGodWeaponId(battleId: number): number {
    return this.getBattleInfoVo(battleId).godWeaponId;
  }

  getBattlePetList(battleId: number): PetQueuePosVo[] {
    return this.getBattleInfoVo(battleId).petList;
  }

  checkCanFight(battleId: number): boolean {
    return this.getBattleHeroIds(battleId).some((heroId) => this.heroes.checkHasHeroId(heroId));
  }

  checkEmbattleHeroEmptyState(battleId: number): 0 | 1 {
    return this.getBattleHeroIds(battleId).some(Boolean) ? 0 : 1;
  }

  checkEmbattlePlaceIsOpen(place: number): boolean {
    return cityLevel() >= this.heroes.tables.getEmbattlePlaceLimitLv(place);
  }

  /** The teams in which a hero stands, without the armies of the world map. */
  getHeroEmbattleId(heroId: number): number[] {
    return [...this.teams.values()].filter((team) => holds(team, heroId)).map(({ battleId }) => battleId);
  }

  checkHeroIsBattle(heroId: number): boolean {
    return heroId > 0 && [...this.teams.values()].some((team) => holds(team, heroId));
  }

  getAllBattleHeroIdKey(): Record<number, true | undefined> {
    return Object.fromEntries(this.heroesIn([...this.teams.keys()]).map((heroId) => [heroId, true]));
  }

  /** The team that carries each god weapon, by the weapon's id. */
  getUseGodWeaponDic(battleIds: readonly number[]): Record<number, number | undefined> {
    const carried = battleIds.map((id) => [this.getBattleGodWeaponId(id), id]);
    return Object.fromEntries(carried.filter(([weapon]) => weapon));
  }

  /** The team in which each pet stands, by the pet's `sid`. */
  getUsePetDic(battleIds: readonly number[]): Record<number, number | undefined> {
    return Object.fromEntries(battleIds.flatMap((id) => this.getBattlePetList(id).map(({ sid }) => [sid, id])));
  }

  /** Removes this team's pets from the other teams of its group. */
  checkEmbattleListPetVo(team: HeroBattleInfoVo, group: readonly number[]): void {
    for (const other of group.filter((id) => id !== team.battleId).map((id) => this.getBattleInfoVo(id))) {
      other.petList = other.petList.filter(({ sid }) => !team.petList.some((own) => own.sid === sid));
    }
  }

  /** The heroes who can join a team; camp 0 means any. */
  getSelectableHeroList(battleId: number, withoutId = 0, camp = 0): HeroVo[] {
    const taken = [withoutId, ...this.heroesIn(groupOfTeam(battleId))];
    return this.heroes.embattleHeroList2.filter((hero) => isOfCamp(hero, camp) && !taken.includes(hero.heroId));
  }

  embattleSortFunc2(a: HeroVo, b: HeroVo): number {
    return byFight(a, b);
  }

  /**
   * The best heroes for a team, by place. With `clearIfSame`, the list is empty if they all stand in this team already.
   */
  getEmbattleAllHeroList(battleId: number, most = PLACES.length, clearIfSame = true, camp = 0): (HeroVo | null)[] {
    const siblings = groupOfTeam(battleId).filter((id) => id !== battleId);
    const taken = [cultivationOfHeroes.displacedHeroId(), ...this.heroesIn(siblings)];
    const open = PLACES.filter((place) => this.checkEmbattlePlaceIsOpen(place));
    const free = this.heroes.embattleHeroList2.filter((hero) => isOfCamp(hero, camp) && !taken.includes(hero.heroId));
    const placed = free.slice(0, Math.min(most, open.length));
    const standing = this.getBattleHeroIds(battleId);
    if (clearIfSame && placed.every(({ heroId }) => standing.includes(heroId))) return [];
    return PLACES.map((place) => placed[open.indexOf(place)] ?? null);
  }

  queryListByLimit(heroes: readonly HeroVo[], limit: Limit): number {
    return queryListByLimit(heroes, limit);
  }

  /** The best heroes that satisfy the conditions of a conquest stage. */
  getEConquermbattleAllHeroList(limits: readonly Limit[]): HeroVo[] {
    return chooseWithin(this.heroes.embattleHeroList2, limits);
  }

  /**
   * The best heroes that satisfy the conditions of a stage of the god hero road; if that isn't possible, the best team.
   */
  getGodHeroRoadbattleAllHeroList(limits: readonly Limit[]): (HeroVo | null)[] {
    const all = this.heroes.embattleHeroList2;
    const team = [...new Set([...chooseWithin(all, limits), ...all])].slice(0, PLACES.length);
    if (limits.every((limit) => queryListByLimit(team, limit) === LIMIT_MET)) return team;
    return this.getEmbattleAllHeroList(EmbattleId.GOD_HERO_ROAD, PLACES.length, false);
  }

  /** Heroes in an army and the one who is being displaced come last, since the player can't use them up. */
  readonly selectHeroCompare = (a: number, b: number): number => {
    const inArmy = (heroId: number) => Number(armiesOfHeroes.armyOf(heroId) > 0);
    const displaced = (heroId: number) => Number(cultivationOfHeroes.displacedHeroId() === heroId);
    return inArmy(a) - inArmy(b) || displaced(a) - displaced(b) || a - b;
  };

  private heroesIn(battleIds: readonly number[]): number[] {
    return battleIds.flatMap((id) => this.getBattleHeroIds(id)).filter(Boolean);
  }
}

const holds = ({ heroList }: HeroBattleInfoVo, heroId: number) => heroList.some((place) => place.heroId === heroId);
const isOfCamp = ({ heroConfigVo }: HeroVo, camp: number) => !camp || heroConfigVo?.belongCamp === camp;
