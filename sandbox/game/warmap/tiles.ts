// The world map, for the features that act on it: find a tile, change it, tell the client.
import { AREAS, areaAt, CAPITAL_AREA, lotOf, townAt } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { M_MAP_LIST_UPDATE, M_UNLOCK_AREA } from '#warmap/tile/messages';
import type { MapCheckMsgVo, MapMsgVo, MapSeizeMsgVo } from '#warmap/tile/records';
import type { Start } from '../../Account';
import { truceEndOf } from '../buff/buffs';
import type { Game } from '../Game';
import { cityLooks } from '../looks/Looks';
import { isPlayer } from '../player';
import type { Values } from '../records';
import { HOUR } from '../time';
import { naturalTile, rivalsTiles } from './seed';
import { emptyTile, type March, type Owner, type Spot, type Tile } from './Tile';
import { fullStoreOf, manorOf } from './worth';

const COMES_BACK_AFTER = 120;

export class WorldMap {
  /** The tiles that have been looked at. */
  readonly tiles = new Map<string, Tile>();
  /** By their queues' ids. */
  readonly marches = new Map<number, March>();
  /** Land that a nation has seized. */
  readonly seizures = new Map<string, Values<MapSeizeMsgVo>>();
  readonly lockedAreas: Set<number>;
  /** Areas into which no city may move, even if armies may march there. */
  readonly barredAreas = new Set([CAPITAL_AREA]);

  constructor(readonly start: Start) {
    // A server as old as the late start's has fought for the royal city before.
    this.lockedAreas = new Set(start === 'late' ? [] : [CAPITAL_AREA]);
  }
}

/** What features add to the records of tiles. */
export class TileRules {
  readonly records: ((tile: Tile) => Values<MapMsgVo> | undefined)[] = [];
  readonly details: ((tile: Tile) => Values<MapCheckMsgVo> | undefined)[] = [];
}

/** Further fields of a tile's record, which win over the map's own. */
export function addToTiles(game: Game, add: TileRules['records'][number]): void {
  game.rules(TileRules).records.push(add);
}

/** The same for a tile's details, such as the army that holds it, or its times of gathering and tribute. */
export function addToDetails(game: Game, add: TileRules['details'][number]): void {
  game.rules(TileRules).details.push(add);
}

const keyOf = ({ x, y }: Spot) => `${x}_${y}`;

export const homeOf = ({ player }: Game): Spot => ({
  x: player.mapCenterX.value,
  y: player.mapCenterY.value,
});

export const playerAsOwner = ({ player }: Game): Owner => ({
  id: player.id.toString(),
  name: player.name,
  camp: player.camp.value,
});

export const isMine = (game: Game, tile: Tile): boolean => isPlayer(game, tile.owner?.id);

export function isUnlocked(game: Game, { x, y }: Spot): boolean {
  const area = areaAt(x, y);
  return area !== undefined && !game.state(WorldMap).lockedAreas.has(area.id);
}

export const mayMoveTo = (game: Game, spot: Spot): boolean =>
  isUnlocked(game, spot) && !game.state(WorldMap).barredAreas.has(areaAt(spot.x, spot.y)?.id ?? 0);

export function tellAreas(game: Game): void {
  const { lockedAreas, barredAreas } = game.state(WorldMap);
  const areaIds = AREAS.map(({ id }) => id).filter((id) => !lockedAreas.has(id));
  game.send(M_UNLOCK_AREA, { areaIds, moveAreaIds: areaIds.filter((id) => !barredAreas.has(id)) });
}

function knownTiles(game: Game): Map<string, Tile> {
  const { tiles, start } = game.state(WorldMap);
  if (!tiles.size) for (const tile of rivalsTiles(game.world.rivals, start)) tiles.set(keyOf(tile), tile);
  return tiles;
}

/**
 * The tile at this place, also if its land is empty. It is always the same object: change it, and then call
 * `tellTiles`.
 */
export function tileAt(game: Game, spot: Spot): Tile {
  const tiles = knownTiles(game);
  const tile = tiles.get(keyOf(spot)) ?? naturalTile(spot);
  tiles.set(keyOf(spot), tile);
  const home = homeOf(game);
  if (spot.x === home.x && spot.y === home.y) {
    Object.assign(tile, { type: MapType.PLAYER, level: game.player.mainCityLv.value, owner: playerAsOwner(game) });
  } else if (manorOf(tile) && tile.liveTime <= game.now()) {
    if (tile.liveTime && !tile.owner) tile.left = fullStoreOf(tile);
    tile.liveTime = game.now() + Math.round(HOUR * (2 + 6 * lotOf(tile.x, tile.y, 13)));
  }
  return tile;
}

/** The tiles of a rectangle, as far as it lies on the map. */
export function tilesIn(game: Game, { x1, y1, x2, y2 }: Record<'x1' | 'y1' | 'x2' | 'y2', number>): Tile[] {
  const tiles: Tile[] = [];
  for (let x = x1; x <= x2; x++) for (let y = y1; y <= y2; y++) if (areaAt(x, y)) tiles.push(tileAt(game, { x, y }));
  return tiles;
}

export const tilesAround = (game: Game, { x, y }: Spot, reach: number): Tile[] =>
  tilesIn(game, { x1: x - reach, y1: y - reach, x2: x + reach, y2: y + reach });

/** The cities of all players, also the player's own. */
export function playersCities(game: Game): Tile[] {
  tileAt(game, homeOf(game));
  return [...knownTiles(game).values()].filter(({ type }) => type === MapType.PLAYER);
}

export function marchesTo(game: Game, { x, y }: Spot): March[] {
  return [...game.state(WorldMap).marches.values()].filter(({ endX, endY }) => endX === x && endY === y);
}

/** The fields that a tile's record, its details and its bookmark have in common. */
export const basicsOf = ({ type, level, owner, camp }: Tile) => ({
  type,
  level,
  camp: owner?.camp ?? camp,
  userId: owner?.id ?? 0,
  userName: owner?.name ?? '',
});

export function tileRecord(game: Game, tile: Tile): Values<MapMsgVo> {
  const own: Values<MapMsgVo> = {
    ...basicsOf(tile),
    posX: tile.x,
    posY: tile.y,
    mapName: townAt(tile.x, tile.y)?.name ?? '',
    liveTime: tile.liveTime,
    villageLeftCount: tile.type === MapType.VILLAGE ? tile.left : 0,
    attackList: marchesTo(game, tile),
    ...(tile.type === MapType.PLAYER && cityOf(game, tile)),
  };
  return Object.assign(own, ...game.rules(TileRules).records.map((add) => add(tile)));
}

function cityOf(game: Game, tile: Tile): Values<MapMsgVo> {
  const wall = { wallLv: tile.level, cityDefense: 1500 + 140 * tile.level };
  if (!isMine(game, tile)) return wall;
  return { ...wall, ...cityLooks(game), cityDefense: game.player.cityDefense, truceTime: truceEndOf(game) };
}

/** Sends the client the tiles as they are now. */
export function tellTiles(game: Game, ...spots: readonly Spot[]): void {
  const tiles = new Set(spots.map((spot) => tileAt(game, spot)));
  game.send(M_MAP_LIST_UPDATE, { mapList: [...tiles].map((tile) => tileRecord(game, tile)) });
}

/** On merged servers the nations take the land around the royal city from each other. */
export function seizeLand(game: Game, spot: Spot): void {
  const seizure = { posX: spot.x, posY: spot.y, seizeCamp: playerAsOwner(game).camp };
  game.state(WorldMap).seizures.set(keyOf(spot), seizure);
  game.send(M_MAP_LIST_UPDATE, { mapSeizeList: [seizure] });
}

const endOf = ({ endX, endY }: March): Spot => ({ x: endX, y: endY });

/** Puts a march on the map in place of the one with its `queueId`, and tells of the tiles that this changes. */
export function showMarch(game: Game, march: March): void {
  const { marches } = game.state(WorldMap);
  const before = marches.get(march.queueId) ?? march;
  marches.set(march.queueId, march);
  tellTiles(game, endOf(before), endOf(march));
}

export function hideMarch(game: Game, queueId: number): void {
  const { marches } = game.state(WorldMap);
  const march = marches.get(queueId);
  marches.delete(queueId);
  if (march) tellTiles(game, endOf(march));
}

/** Takes away what has been beaten or emptied. It comes back after a while, unless a city has moved there. */
export function clearTile(game: Game, tile: Tile): void {
  Object.assign(tile, emptyTile(tile));
  tellTiles(game, tile);
  game.at(game.now() + COMES_BACK_AFTER, () => {
    if (tile.type !== MapType.SPACE) return;
    Object.assign(tile, naturalTile(tile));
    tellTiles(game, tile);
  });
}
