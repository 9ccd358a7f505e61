// The cities of the season contest, and the armies between them.
import { rowsOf } from '#content/tables';
import { ZhengbaCityCfgVo, type ZhengbaCityRow } from '#pvp/zhengba/data/configs';
import {
  CONTEST_ARMIES,
  CONTEST_SCENE,
  ContestCityState,
  ZhengbaArmyOpType,
  ZhengbaCityType,
} from '#pvp/zhengba/data/constants';
import {
  M_ZHENGBA_UPDATE_ARMY,
  M_ZHENGBA_UPDATE_CITY,
  type ZhengbaArmyInfoMsgVo,
  type ZhengbaCityInfoMsgVo,
} from '#pvp/zhengba/data/messages';
import type { Start } from '../../Account';
import type { Game } from '../Game';
import { Heroes, type Team } from '../hero/Heroes';
import { type LineUp, rivalLineUp } from '../hero/teams';
import type { Values } from '../records';
import type { Rival } from '../rivals';

export const CONTEST_CITIES = Object.entries(rowsOf<ZhengbaCityRow>('zhengbaCity')).map(([id, row = {}]) =>
  new ZhengbaCityCfgVo().setData(+id, row),
);

export interface ContestCity {
  readonly cityId: number;
  readonly config: ZhengbaCityCfgVo;
  camp: number;
  /** A `ContestCityState`. */
  state: number;
  inspireNum: number;
  inspireCamp: number;
  inspirePlayerName: string;
}

interface Leg {
  readonly from: number;
  readonly to: number;
  readonly startTime: number;
  readonly endTime: number;
  readonly callOff: () => void;
}

export interface ContestArmy extends Team {
  /** Null if the army is the player's. A rival's heroes are those of `lineUpOfArmy`. */
  readonly owner: Rival | null;
  readonly number: number;
  camp: number;
  /** The city in which the army stands, or in which it last stood. */
  cityId: number;
  /** A `ZhengbaArmyOpType`. */
  state: number;
  leg: Leg | null;
  /** The cities that the army still has to reach. The first one is the end of its present leg. */
  path: number[];
  afkTargetCity: number;
}

export const makeArmy = (owner: Rival | null, number: number, camp = 0, cityId = 0): ContestArmy => ({
  owner,
  number,
  camp,
  cityId,
  heroIds: [],
  godWeaponId: 0,
  pets: [],
  state: ZhengbaArmyOpType.FREE,
  leg: null,
  path: [],
  afkTargetCity: 0,
});

export const makeCity = (config: ZhengbaCityCfgVo): ContestCity => ({
  config,
  cityId: config.cityId,
  camp: config.initCamp,
  state: ContestCityState.PEACE,
  inspireNum: 0,
  inspireCamp: 0,
  inspirePlayerName: '',
});

class ContestMap {
  cities = CONTEST_CITIES.map(makeCity);
  readonly own = CONTEST_ARMIES.map((number) => makeArmy(null, number));
  rivals: ContestArmy[] = [];
  /** True while the client shows the map. */
  isShown = false;
  /** The cities whose battles the client wants to hear of. */
  watched: readonly number[] = [];
  isAutoFill = false;

  constructor(start: Start) {
    if (start !== 'late') return;
    this.own[0].heroIds = [2003, 4001, 2010, 3010];
    this.own[1].heroIds = [2004, 1001];
  }
}

type ArmyHook = (army: ContestArmy, city: ContestCity) => void;

/** Hooks for the battles: `game.rules(MapHooks).onArrival.push(…)`. */
export class MapHooks {
  /** An army has halted in a city: as `ATTACK` in another camp's, as `DEFEND` in its own, `FREE` in its capital. */
  readonly onArrival: ArmyHook[] = [];
  /** An army has set out from the city in which it stood. */
  readonly onDeparture: ArmyHook[] = [];
  /** The client has come to the map and has been told of cities and armies; also after a replay or a reconnection. */
  readonly onShown: (() => void)[] = [];
  /** The client has named the cities that it watches. */
  readonly onWatch: (() => void)[] = [];
  /** The competition has begun or ended, and all armies are about to be put back. */
  readonly onReset: (() => void)[] = [];
}

export const mapOf = (game: Game): ContestMap => game.state(ContestMap);

export const contestCityOf = (game: Game, id: number): ContestCity | undefined =>
  mapOf(game).cities.find(({ cityId }) => cityId === id);

/** The capital of a camp; 0 for a camp without one. */
export const capitalOf = (camp: number): number =>
  CONTEST_CITIES.find(({ type, initCamp }) => type === ZhengbaCityType.Capital && initCamp === camp)?.cityId ?? 0;

/** The armies of all camps that stand in a city; the player's come first. */
export function armiesIn(game: Game, cityId: number): ContestArmy[] {
  const { own, rivals } = mapOf(game);
  return [...own.filter(({ heroIds }) => heroIds.some(Boolean)), ...rivals].filter(
    (army) => army.cityId === cityId && !army.leg,
  );
}

export const isOutInContest = (game: Game, heroId: number): boolean =>
  mapOf(game).own.some(({ state, heroIds }) => state !== ZhengbaArmyOpType.FREE && heroIds.includes(heroId));

export const lineUpOfArmy = (game: Game, { owner, number, heroIds }: ContestArmy): LineUp =>
  owner ? rivalLineUp(owner, number - 1) : heroIds.map((id) => game.state(Heroes).owned.get(id) ?? null);

export const recordOfCity = ({ config, ...city }: ContestCity): Values<ZhengbaCityInfoMsgVo> => city;

export function showContestCity(game: Game, city: ContestCity): void {
  if (mapOf(game).isShown) game.send(M_ZHENGBA_UPDATE_CITY, { cityList: [recordOfCity(city)] });
}

export function contestArmyRecord(game: Game, army: ContestArmy): Values<ZhengbaArmyInfoMsgVo> {
  const { number, leg, path, afkTargetCity } = army;
  return {
    armyNumber: number,
    formationId: number,
    godWeaponId: army.godWeaponId,
    deployList: army.heroIds.map((heroId, at) => ({ place: at + 1, heroId })),
    petPosList: army.pets,
    actionState: army.state,
    moveInfo: leg
      ? { movePath: path, curCity: leg.from, nextCity: leg.to, startTime: leg.startTime, endTime: leg.endTime }
      : {},
    sceneId: CONTEST_SCENE,
    cityId: army.cityId,
    isAutoFill: Number(mapOf(game).isAutoFill),
    afkTargetCity,
    isAfk: Number(afkTargetCity > 0),
  };
}

/** Sends the client one of the player's armies. For a rival's army it does nothing. */
export function showContestArmy(game: Game, army: ContestArmy): void {
  if (!army.owner) game.send(M_ZHENGBA_UPDATE_ARMY, { armyList: [contestArmyRecord(game, army)] });
}
