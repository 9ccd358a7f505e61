// The armies that players send to help defend the cities of their countrymen.
import { M_CO_DEFENSE_DATA } from '#warmap/defence/messages';
import { MarchState } from '#warmap/tile/MapAttackVo';
import { forceOfRival, helpersOf, sideOfForce, troopsOfForces, wallOf } from '../cityWar/cities';
import type { Game } from '../Game';
import { rivalOf } from '../rivals';
import { distanceOf, type Tile } from '../warmap/Tile';
import { hideMarch, homeOf, isMine, playerAsOwner, playersCities, showMarch } from '../warmap/tiles';
import { marchSeconds } from '../warmapArmy/marches';
import { placesAt, TOP_WALL } from './wall';

/** The allies' marches have queue ids above those of the player, and of the rivals' other marches. */
const FIRST_QUEUE = 980_000;
/** A rival's first army stays on his own wall. */
export const HELPING_ARMY = 2;

export class Allies {
  /** The owner of the city that the client has last asked about. */
  watched = '';
  /** Whether somebody is on his way to the player. */
  isComing = false;
  areSettled = false;
  marches = 0;
}

const wallLevelOf = (game: Game, city: Tile) => Math.min(TOP_WALL, wallOf(game, city).level);

export const roomOn = (game: Game, city: Tile): number =>
  placesAt(wallLevelOf(game, city)) - helpersOf(game, city).length;

/** The cities of allies, the nearest first. */
export function alliedCities(game: Game): Tile[] {
  const home = homeOf(game);
  return playersCities(game)
    .filter((city) => !isMine(game, city) && city.owner?.camp === playerAsOwner(game).camp)
    .sort((a, b) => distanceOf(a, home) - distanceOf(b, home));
}

/** Fills the allies' walls: the nearest has one place left, and the next one none. */
export function settleAllies(game: Game): void {
  const allies = game.state(Allies);
  if (allies.areSettled) return;
  allies.areSettled = true;
  const [nearest, next, ...others] = alliedCities(game);
  for (const city of [nearest, next].filter(Boolean)) {
    const count = roomOn(game, city) - Number(city === nearest);
    const rivals = others.slice(0, count).flatMap(({ owner }) => rivalOf(game, owner?.id) ?? []);
    helpersOf(game, city).push(...rivals.map((rival) => forceOfRival(game, rival, HELPING_ARMY + 1)));
  }
}

/** Tells who helps to defend a city, but only while the client looks at that city: it keeps one list at a time. */
export function tellHelpers(game: Game, city: Tile): void {
  const { id, name } = city.owner!;
  if (game.state(Allies).watched !== id) return;
  const list = helpersOf(game, city).map((force) => {
    const { leader, fight } = sideOfForce(game, force);
    const { id: playerId, name, camp } = force.owner;
    const army = { embattleId: force.embattleId, soldier: troopsOfForces(game, [force]), fight };
    return { playerId, name, camp, head: leader.headPic, level: leader.level, ...army };
  });
  const head = rivalOf(game, id)?.headPic ?? (game.player.headPic || game.player.sex.value);
  const place = { posX: city.x, posY: city.y, defLv: wallLevelOf(game, city) };
  game.send(M_CO_DEFENSE_DATA, { playerId: id, name, head, level: city.level, ...place, list });
}

/** Shows an ally's army between his city and the player's. */
export function marchAlly(game: Game, city: Tile, state: number, arrive?: () => void): void {
  const queueId = FIRST_QUEUE + game.state(Allies).marches++;
  const [from, to] = state === MarchState.OUTWARD ? [city, homeOf(game)] : [homeOf(game), city];
  const endTime = game.now() + marchSeconds(game, city);
  const way = { startX: from.x, startY: from.y, endX: to.x, endY: to.y };
  const times = { startTime: game.now(), endTime, originalEndTime: endTime };
  showMarch(game, { queueId, state, ...way, ...times, playerName: city.owner?.name, campId: city.owner?.camp });
  game.at(endTime, () => {
    hideMarch(game, queueId);
    arrive?.();
  });
}
