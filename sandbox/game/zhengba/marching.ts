/*
 * Moves armies over the roads between the cities, one leg at a time. `march` sets the path, `walk`
 * starts a leg with a timer, and `arrive` either walks on or halts the army and calls the arrival
 * hooks. During a leg, `cityId` is still the city left behind, and `path` begins with the city
 * ahead. `march` checks nothing, so callers go through `routeOf` or `isRoute`, and `mayEnter`,
 * first.
 */
import { TroopsType } from '#city/camp/messages';
import { rowsOf } from '#content/tables';
import { AStarCityPath } from '#pvp/zhengba/data/AStarCityPath';
import type { BuildingPos, CityPathCfg } from '#pvp/zhengba/data/configs';
import { CONTEST_SCENE, ZhengbaArmyOpType, ZhengbaCityType } from '#pvp/zhengba/data/constants';
import { M_ZHENGBA_OTHERS_ARMY_MOVE } from '#pvp/zhengba/data/messages';
import { whyClosed } from '#pvp/zhengba/data/openHours';
import { stageTimes } from '#pvp/zhengba/season/stages';
import { fillHero, troopsOf } from '../camp/soldiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import {
  CONTEST_CITIES,
  type ContestArmy,
  type ContestCity,
  capitalOf,
  contestCityOf,
  lineUpOfArmy,
  MapHooks,
  mapOf,
  showContestArmy,
} from './ContestMap';
import { currentBegin } from './season/season';

const { FREE, MOVE, ATTACK, DEFEND } = ZhengbaArmyOpType;
const POINTS = rowsOf<BuildingPos>('zhengbaBuildingPos');
const ROADS = Object.values(rowsOf('zhengbaCityPath')) as CityPathCfg[];
const SPEED = rowsOf<{ speed: number }>('zhengbaScene')[CONTEST_SCENE]?.speed ?? 1;
const SEARCH = new AStarCityPath().init({ cityCfgList: CONTEST_CITIES, getBuildingPos: (id) => POINTS[id] ?? null });

/**
 * Roads are listed in one direction but serve both.
 */
const roadOf = (a: number, b: number) =>
  ROADS.find(({ from, to }) => (from === a && to === b) || (from === b && to === a));

/**
 * The length runs from city to city through the road's bends and is the same both ways. Points at
 * (0, 0), (30, 40) and (30, 100) give 50 + 60 = 110, which at a speed of 10 takes 11 seconds.
 */
function secondsOf({ from, to, posIds }: CityPathCfg): number {
  const [first, last] = [from, to].map((id) => CONTEST_CITIES.find(({ cityId }) => cityId === id)!.cityPos);
  const points = [first, ...posIds, last].map((id) => POINTS[id]!);
  const steps = points.slice(1).map(({ posX, posY }, at) => Math.hypot(posX - points[at].posX, posY - points[at].posY));
  return Math.round(steps.reduce((sum, step) => sum + step) / SPEED);
}

/** The first city at which the army can turn. */
const startOf = ({ leg, cityId }: ContestArmy): number => leg?.to ?? cityId;

/** The way from the army's `startOf` to the target, through cities of its own camp. Empty if there is none. */
export function routeOf(game: Game, army: ContestArmy, target: number): number[] {
  const start = startOf(army);
  // These cities are closed to the search. Start and target are exempt, so an army can leave a
  // city that its camp has lost and can march on a foreign one.
  const foreign = mapOf(game).cities.filter(
    ({ camp, cityId }) => camp !== army.camp && cityId !== start && cityId !== target,
  );
  return SEARCH.findPath(
    start,
    target,
    foreign.map(({ cityId }) => cityId),
  ).map(({ node }) => node.cityId);
}

/**
 * Checks a route that comes from outside. For [A, B, C], the army must be able to turn at A, the
 * roads A–B and B–C must exist, and B must belong to its camp. C is left to `mayEnter`. An empty
 * route fails at the first test.
 */
export const isRoute = (game: Game, army: ContestArmy, route: readonly number[]): boolean =>
  route[0] === startOf(army) &&
  route.slice(1).every((id, at) => roadOf(route[at], id)) &&
  route.slice(1, -1).every((id) => contestCityOf(game, id)?.camp === army.camp);

/**
 * A camp may enter its own cities at any hour, a foreign capital at none, and other foreign cities
 * when their opening hours, counted from the start of the competition, allow it.
 */
export function mayEnter(game: Game, camp: number, city: ContestCity): boolean {
  if (city.camp === camp) return true;
  const [competition] = stageTimes(currentBegin(game), parameter);
  return city.config.type !== ZhengbaCityType.Capital && !whyClosed(city.config, game.now() - competition);
}

const heroesOf = (game: Game, army: ContestArmy) => lineUpOfArmy(game, army).flatMap((hero) => hero ?? []);

export const hasTroops = (game: Game, army: ContestArmy): boolean =>
  heroesOf(game, army).some((hero) => troopsOf(game, hero, TroopsType.CONTEST) > 0);

/**
 * Sends an army along a route of `routeOf`, without any check. If it is on the road, it first goes on to the next city.
 */
export function march(game: Game, army: ContestArmy, route: readonly number[]): void {
  // The current leg and its timer stay. The route is kept whole, with the city ahead in front,
  // because `arrive` takes that one off. No departure hook is called, as the army leaves no city.
  if (army.leg) {
    army.path = [...route];
    showContestArmy(game, army);
  } else if (route.length > 1) {
    army.path = route.slice(1);
    walk(game, army);
    // `walk` has not changed `cityId`, so this is the city the army is leaving.
    for (const follow of game.rules(MapHooks).onDeparture) follow(army, contestCityOf(game, army.cityId)!);
  }
}

/** Puts an army back into its capital at once, as after a defeat. No hook is called. */
export function sendHome(game: Game, army: ContestArmy): void {
  // The timer must go first, or the army would later arrive at the city it was heading for.
  army.leg?.callOff();
  army.cityId = capitalOf(army.camp);
  halt(game, army, FREE);
}

export function tellMarches(game: Game, armies: readonly ContestArmy[]): void {
  const list = armies.flatMap(({ owner, leg, number, camp }) => {
    // The player's own armies have no `owner` and are left out, as are armies that stand still.
    if (!owner || !leg) return [];
    const { from: curCity, to: nextCity, startTime, endTime } = leg;
    const who = { id: owner.id, name: owner.name, avatar: owner.headPic, armyNumber: number, camp };
    return { ...who, sceneId: CONTEST_SCENE, curCity, nextCity, startTime, endTime };
  });
  if (list.length && mapOf(game).isShown) game.send(M_ZHENGBA_OTHERS_ARMY_MOVE, { list });
}

function walk(game: Game, army: ContestArmy): void {
  const [from, to, startTime] = [army.cityId, army.path[0], game.now()];
  const endTime = startTime + secondsOf(roadOf(from, to)!);
  army.state = MOVE;
  army.leg = {
    from,
    to,
    startTime,
    endTime,
    callOff: game.at(endTime, () => arrive(game, army, contestCityOf(game, to)!)),
  };
  showContestArmy(game, army);
  tellMarches(game, [army]);
}

function arrive(game: Game, army: ContestArmy, city: ContestCity): void {
  army.cityId = city.cityId;
  army.path.shift();
  // The army goes on, unless another camp has taken the city since it set out.
  if (army.path.length && city.camp === army.camp) {
    // A city passed on the way gets no arrival hook.
    walk(game, army);
    return;
  }
  // In a city of its camp the army is `FREE` if that is the capital and `DEFEND` elsewhere; in a
  // foreign city it is set to `ATTACK`.
  const atPeace = city.cityId === capitalOf(army.camp) ? FREE : DEFEND;
  halt(game, army, city.camp === army.camp ? atPeace : ATTACK);
  // The hooks come after `halt`, so they find the army standing, with its leg and path cleared.
  for (const follow of game.rules(MapHooks).onArrival) follow(army, city);
}

function halt(game: Game, army: ContestArmy, state: number): void {
  Object.assign(army, { state, leg: null, path: [] });
  // Only the player's armies are refilled, and only on becoming `FREE`, which includes being sent
  // home after a defeat.
  if (state === FREE && !army.owner && mapOf(game).isAutoFill) {
    for (const hero of heroesOf(game, army)) fillHero(game, hero, TroopsType.CONTEST);
  }
  showContestArmy(game, army);
}
