import { ContestCityState, ZhengbaArmyOpType, ZhengbaCampType } from '#pvp/zhengba/data/constants';
import type { Game } from '../Game';
import { rivalsOfAllServers } from '../pvp/farRivals';
import { type ContestArmy, type ContestCity, capitalOf, contestCityOf, makeArmy, mapOf } from './ContestMap';
import { march, mayEnter, routeOf } from './marching';
import { contestCampOf } from './season/season';

const { FREE, DEFEND } = ZhengbaArmyOpType;
const CAMPS = [ZhengbaCampType.WEI, ZhengbaCampType.SHU, ZhengbaCampType.WU];
const ARMIES_A_CAMP = 14;
/** One rival in this many takes part, so that the player meets strong and weak ones. */
const EVERY = 9;
/** Seconds between two armies on the same road, so that each can be seen. */
const HEADWAY = 3;

/** Half of each camp's armies wait in its capital, and the others hold its cities. */
export function musterRivals(game: Game): void {
  const map = mapOf(game);
  map.rivals = CAMPS.flatMap((camp) => {
    const held = map.cities.filter((city) => city.camp === camp && city.cityId !== capitalOf(camp));
    const members = rivalsOfAllServers(game).filter((rival) => contestCampOf(rival) === camp);
    const takingPart = members.filter((_, at) => at % EVERY === EVERY - 1).slice(-ARMIES_A_CAMP);
    return takingPart.map((rival, at) =>
      at % 2
        ? { ...makeArmy(rival, 1, camp, held[(at >> 1) % held.length].cityId), state: DEFEND }
        : makeArmy(rival, 1, camp, capitalOf(camp)),
    );
  });
}

/** The rivals' armies that are free to march. */
export const idleRivals = (game: Game): ContestArmy[] =>
  mapOf(game).rivals.filter(
    ({ state, cityId }) =>
      (state === FREE || state === DEFEND) && contestCityOf(game, cityId)?.state === ContestCityState.PEACE,
  );

/** Sends an idle army of a rival to a city that it can reach and that `likes` accepts. */
export function sendRivalArmy(game: Game, likes: (city: ContestCity, army: ContestArmy) => boolean): void {
  const idle = idleRivals(game);
  if (!idle.length) return;
  const army = game.chance.draw(idle);
  const routes = mapOf(game)
    .cities.filter((city) => likes(city, army) && mayEnter(game, army.camp, city))
    .map(({ cityId }) => routeOf(game, army, cityId))
    .filter(
      ([from, to]) =>
        to &&
        !mapOf(game).rivals.some(
          ({ leg }) => leg?.from === from && leg.to === to && leg.startTime > game.now() - HEADWAY,
        ),
    );
  if (routes.length) march(game, army, game.chance.draw(routes));
}
