// The neighbours' armies, which ride out to a monster and home again, and leave it standing for the player.
import { MapType } from '#core/const/MapType';
import type { Game } from '../Game';
import { letRivalAct, onRivalAct } from '../rivals';
import { distanceOf, type Spot, type Tile } from './Tile';
import { hideMarch, homeOf, isMine, playersCities, showMarch, tilesAround, WorldMap } from './tiles';

/** Far above the ids of the player's own queues. */
const FIRST_QUEUE = 900_000;
const NEIGHBOURS = 6;
const REACH = 7;
const SECONDS_A_TILE = 7;
const [OUTWARD, HOMEWARD] = [0, 1];

/**
 * Sends one army to a random monster more than 3 tiles from its city. If there is none within
 * reach, nothing happens and the queue stays free.
 */
function rideOut(game: Game, city: Tile, queueId: number): void {
  const monsters = tilesAround(game, city, REACH).filter(
    (tile) => tile.type === MapType.MONSTER && distanceOf(tile, city) > 3,
  );
  if (!monsters.length) return;
  const target = game.chance.draw(monsters);
  // Worked out once and used for both ways: a target 5 tiles off takes 35 seconds to reach and 35
  // to return from.
  const seconds = Math.round(SECONDS_A_TILE * distanceOf(city, target));
  const walk = (state: number, from: Spot, to: Spot, arrive: () => void) => {
    const endTime = game.now() + seconds;
    const way = { startX: from.x, startY: from.y, endX: to.x, endY: to.y };
    const times = { startTime: game.now(), endTime, originalEndTime: endTime };
    showMarch(game, { queueId, state, ...way, ...times, playerName: city.owner?.name, campId: city.owner?.camp });
    game.at(endTime, arrive);
  };
  // Both legs share one `queueId`, so the way home takes the place of the way out. The march is
  // hidden only on arrival at home, and until then the queue counts as busy.
  walk(OUTWARD, city, target, () => walk(HOMEWARD, target, city, () => hideMarch(game, queueId)));
}

export default function rivalsMarches(game: Game): void {
  onRivalAct(game, 'march', 25, () => {
    const home = homeOf(game);
    // A city's queue follows from its place among the six nearest, so the nearest one that has no
    // march under way rides out. When all six are out, this turn is skipped.
    const idle = playersCities(game)
      .filter((city) => !isMine(game, city))
      .sort((a, b) => distanceOf(a, home) - distanceOf(b, home))
      .slice(0, NEIGHBOURS)
      .map((city, at) => ({ city, queueId: FIRST_QUEUE + at }))
      .find(({ queueId }) => !game.state(WorldMap).marches.has(queueId));
    if (idle) rideOut(game, idle.city, idle.queueId);
  });
  game.onGm({ module: '地图', desc: '邻居出征', cmd: 'rival march', example: 'rival march' }, () =>
    letRivalAct(game, 'march'),
  );
}
