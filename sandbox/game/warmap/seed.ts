// The world before the player has touched it.

import { isBehindLair, lairAt } from '#content/features/warmap/lairs';
import {
  AREAS,
  areaAt,
  CAPITAL_AREA,
  decorationAt,
  HOME,
  INNER_CITIES,
  isBehindHill,
  lotOf,
  NEIGHBOUR_CITIES,
  NEIGHBOURS,
  townAt,
} from '#content/features/warmap/land';
import { TOP_LEVELS } from '#content/features/warmap/manors';
import { MapType } from '#core/const/MapType';
import type { Start } from '../../Account';
import { Chance } from '../Chance';
import type { Rival } from '../rivals';
import { distanceOf, emptyTile, type Spot, type Tile } from './Tile';
import { fullStoreOf } from './worth';

/** The share of all free land that each kind takes. */
const SHARES = [
  [MapType.MONSTER, 0.075],
  [MapType.FARM, 0.03],
  [MapType.WOOD, 0.03],
  [MapType.ORE, 0.025],
  [MapType.VILLAGE, 0.015],
  [MapType.TREASURE_BOX, 0.005],
] as const;
/** Within this many tiles of the player's first city, nothing is random. */
const CLEARING = 4;
/** The ranks from which the rivals next door are taken, so that they are the player's equals. */
const NEIGHBOURS_FROM: Readonly<Record<Start, number>> = { new: 33, middle: 21, late: 1 };
/** The last entry of `NEIGHBOURS` is a resource point, where a rival gathers. */
const HELD = NEIGHBOURS[NEIGHBOURS.length - 1];

function kindAt(x: number, y: number): Pick<Tile, 'type' | 'level'> | undefined {
  const near = NEIGHBOURS.find(([right, down]) => x === HOME.x + right && y === HOME.y + down);
  if (near) return { type: near[2], level: near[3] };
  if (
    !areaAt(x, y) ||
    decorationAt(x, y) ||
    isBehindHill(x, y) ||
    isBehindLair(x, y) ||
    distanceOf({ x, y }, HOME) <= CLEARING
  )
    return undefined;
  let lot = lotOf(x, y, 10);
  for (const [type, share] of SHARES) {
    lot -= share;
    if (lot < 0) return { type, level: 1 + Math.floor(TOP_LEVELS[type] * lotOf(x, y, 11) ** 1.8) };
  }
  return undefined;
}

/** What the land itself has on a tile, without the players. */
export function naturalTile({ x, y }: Spot): Tile {
  const tile = emptyTile({ x, y });
  const town = townAt(x, y);
  if (town) {
    const { id, belong_country } = areaAt(x, y)!;
    const inner = INNER_CITIES.find((city) => city.x === town.next_x && city.y === town.next_y)?.camp ?? 0;
    const camp = id === CAPITAL_AREA ? inner : belong_country || Math.floor(4 * lotOf(town.next_x, town.next_y, 12));
    return { ...tile, type: town.type, level: town.level, camp };
  }
  const kind = lairAt(x, y) ?? kindAt(x, y);
  return kind ? { ...tile, ...kind, left: fullStoreOf(kind) } : tile;
}

const cityTile = (spot: Spot, rival: Rival): Tile => ({
  ...emptyTile(spot),
  type: MapType.PLAYER,
  level: rival.level,
  owner: rival,
});

/**
 * The tiles that rivals hold: six cities next to the player's, all other cities, half of which are in his area, and the
 * resource point `HELD`.
 */
export function rivalsTiles(rivals: readonly Rival[], start: Start): Tile[] {
  const chance = new Chance(7);
  const first = NEIGHBOURS_FROM[start];
  const tiles: Tile[] = [];
  const isFree = ({ x, y }: Spot) =>
    naturalTile({ x, y }).type === MapType.SPACE &&
    !decorationAt(x, y) &&
    !isBehindHill(x, y) &&
    distanceOf({ x, y }, HOME) > 12 &&
    tiles.every((tile) => distanceOf(tile, { x, y }) > 1);
  for (const [rank, rival] of rivals.entries()) {
    const step = NEIGHBOUR_CITIES[rank - first] as readonly [number, number] | undefined;
    const area = rank % 2 ? areaAt(HOME.x, HOME.y)! : chance.draw(AREAS, ({ id }) => Number(id !== CAPITAL_AREA));
    let spot = step ? { x: HOME.x + step[0], y: HOME.y + step[1] } : null;
    while (!spot) {
      const tried = { x: chance.between(area.x1, area.x2), y: chance.between(area.y1, area.y2) };
      if (isFree(tried)) spot = tried;
    }
    tiles.push(cityTile(spot, rival));
  }
  return [...tiles, { ...naturalTile({ x: HOME.x + HELD[0], y: HOME.y + HELD[1] }), owner: rivals[first + 1] }];
}
