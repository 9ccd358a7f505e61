import type { SoldierLevelRow } from '#city/camp/CampManager';
import { TroopsType } from '#city/camp/messages';
import { rowsOf } from '#content/tables';
import { FightState } from '#core/const/FightState';
import { HeroParam } from '#hero/own/HeroParam';
import { FIELD_ARMIES, WALL_ARMY } from '#warmap/army/armyRules';
import { M_MAP_DEPLOY, type MapEmbattleMsgVo } from '#warmap/army/messages';
import type { MapDefendingTeamMsgVo } from '#warmap/tile/records';
import type { Start } from '../../Account';
import type { Amount } from '../bag/Bag';
import type { Side } from '../battle/Side';
import { sideOfLineUp } from '../battle/sides';
import { barracksOf, mostTroopsOf, termsOf, troopsOf } from '../camp/soldiers';
import type { Game } from '../Game';
import { armedWith } from '../godWeapon/Armoury';
import { type Hero, Heroes, type Team } from '../hero/Heroes';
import { parameter } from '../parameter';
import { petsOfPlaces } from '../pet/companions';
import type { Job } from '../queue/jobs';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { defendersOf } from '../warmap/details';
import type { Tile } from '../warmap/Tile';
import { isOutInContest } from '../zhengba/ContestMap';

/** An army's time on a tile. */
export interface Stay {
  readonly tile: Tile;
  readonly start: number;
  /** When the army leaves the tile by itself. */
  readonly end: number;
  /** Gives the army what it has gained on the tile. */
  onLeave(): void;
}

export interface MapArmy extends Team {
  readonly id: number;
  /** One of `FightState`. */
  state: number;
  /** The tile as it was when the army set out for it. */
  target: Readonly<Tile> | null;
  march: Job | null;
  stay: Stay | null;
  /** The items that the player gets when the army is home. */
  cargo: Amount[];
  /** If the army is out for a war on a city: the id of the player who has begun that war. */
  warOf?: string;
}

/** The level of the city that opens each army. */
const OPENS_AT: Readonly<Record<number, number | undefined>> = { 2: 4, 3: 8, 4: 15 };
const SOLDIERS = rowsOf<SoldierLevelRow>('soldierLevel');
const FIRST_HEROES: Readonly<Record<Start, Readonly<Record<number, number[] | undefined>>>> = {
  new: {},
  middle: { 1: [2010, 1005, 3010], [WALL_ARMY]: [2006] },
  late: { 1: [2003, 4001, 2010, 3010], [WALL_ARMY]: [2004, 1001] },
};

export class Armies {
  readonly all: readonly MapArmy[];

  constructor(start: Start) {
    this.all = [...FIELD_ARMIES, WALL_ARMY].map((id) => ({
      id,
      heroIds: FIRST_HEROES[start][id] ?? [],
      godWeaponId: 0,
      pets: [],
      state: FightState.LEISURE,
      target: null,
      march: null,
      stay: null,
      cargo: [],
    }));
  }
}

export const armiesOf = (game: Game): readonly MapArmy[] => game.state(Armies).all;
export const isHome = ({ state }: MapArmy): boolean => state === FightState.LEISURE;
export const isOpen = (game: Game, id: number): boolean => game.player.mainCityLv.value >= (OPENS_AT[id] ?? 0);

/** Whether a hero is out on the map of that `TroopsType`, where no barracks reach him. */
export const isAway = (game: Game, heroId: number, troopsType: number): boolean =>
  troopsType === TroopsType.WORLD
    ? armiesOf(game).some((army) => !isHome(army) && army.heroIds.includes(heroId))
    : isOutInContest(game, heroId);

/** One of the player's armies. Refuses one that is locked. */
export function armyOf(game: Game, id: number): MapArmy {
  need(isOpen(game, id), Refused.LEVEL);
  return need(armiesOf(game).find((army) => army.id === id));
}

const placesOf = (game: Game, { heroIds }: MapArmy) => heroIds.map((id) => game.state(Heroes).owned.get(id) ?? null);

export const heroesOf = (game: Game, army: MapArmy): Hero[] => placesOf(game, army).flatMap((hero) => hero ?? []);

/** The army as a side of a battle, with the troops that its heroes have left. */
export function sideOfArmy(game: Game, army: MapArmy): Side {
  const { id, name, mainCityLv, headPic, sex } = game.player;
  const leader = { id: id.toString(), name, level: mainCityLv.value, headPic: headPic || sex.value };
  const places = placesOf(game, army);
  const side = sideOfLineUp(game, leader, places);
  const fighters = side.fighters.map((fighter) => {
    const hero = places[fighter.place - 1]!;
    return { ...fighter, troops: troopsOf(game, hero, TroopsType.WORLD), maxTroops: mostTroopsOf(game, hero) };
  });
  return armedWith(game, { ...side, fighters, pets: petsOfPlaces(game, army.pets) }, army.godWeaponId);
}

/** What one soldier carries, by the formation window's rule. */
function loadOf(game: Game, hero: Hero): number {
  const barracks = barracksOf(hero);
  const weight = barracks ? (SOLDIERS[termsOf(game, barracks).soldierLv]?.weight ?? 0) : 0;
  return parameter(HeroParam.LOAD_BASE) + weight / parameter(HeroParam.LOAD_DIVISOR);
}

/** The army as a tile's details list it. */
export function defendersOfArmy(game: Game, army: MapArmy): Values<MapDefendingTeamMsgVo> {
  const heroes = game.state(Heroes).owned;
  return defendersOf(sideOfArmy(game, army), army.id, (heroId) => loadOf(game, heroes.get(heroId)!));
}

export const capacityOf = (game: Game, army: MapArmy): number =>
  sum(heroesOf(game, army), (hero) => Math.ceil(troopsOf(game, hero, TroopsType.WORLD) * loadOf(game, hero)));

export function recordOfArmy(game: Game, army: MapArmy): Values<MapEmbattleMsgVo> {
  const { id, target, stay } = army;
  return {
    embattleId: id,
    openState: Number(isOpen(game, id)),
    heroList: army.heroIds.map((heroId, at) => ({ place: at + 1, heroId })),
    godWeaponId: army.godWeaponId,
    petPosList: army.pets,
    fightState: army.state,
    queueId: army.march?.queueId ?? 0,
    ...(target && { targetX: target.x, targetY: target.y, targetLv: target.level, type: target.type }),
    userName: (stay?.tile ?? target)?.owner?.name ?? '',
    cityWarFirstAtkId: army.warOf ?? 0,
    ...(stay && { collectStartTime: stay.start, collectEndTime: stay.end }),
  };
}

export function tellArmy(game: Game, army: MapArmy): void {
  game.send(M_MAP_DEPLOY, { embattle: recordOfArmy(game, army) });
}
