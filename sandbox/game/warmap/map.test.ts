/*
 * Plays the map through the real client store and the sandbox server together. Each test enters
 * the world with `lookAround`, sends requests over the socket, and lets `game.run` deliver them
 * before it reads the store or the server's state. Time passes on the server through `skip`, so
 * marches, returning monsters and finds can be tested without waiting.
 */
import { inflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { HOME } from '#content/features/warmap/land';
import { packMap } from '#content/features/warmap/packMap';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { GameSocket } from '#core/wire/GameSocket';
import { enterWorld } from '#test/game/startClient';
import type { MapConfig } from '#warmap/store/configs';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import type { MapCheckVo } from '#warmap/tile/MapCheckVo';
import {
  C_BOOKMARK_CHANGE,
  C_BOOKMARK_LIST,
  C_CANCEL_PROTECT_TIME,
  C_COLLECT_SPECIAL_RESOURCE,
  C_MAP_LIST,
  C_MAP_MONSTER_SWEEP,
  C_MAP_RADAR,
  C_MAP_SEARCH,
  C_MAP_VIEW,
  C_RECEIVE_SPECIAL_RESOURCE,
} from '#warmap/tile/messages';
import { owned } from '../bag/items';
import { setBuffEnd } from '../buff/buffs';
import { letRivalAct } from '../rivals';
import { clearTile, tileAt, tilesAround } from './tiles';

/**
 * The tests expect a monster of level 1 on this tile beside the player's city.
 */
const WEAK = { x: HOME.x + 2, y: HOME.y + 1 };

/**
 * The map around the city is requested here, so that the store already has tiles when a test
 * begins. The default start counts monsters up to level 4 as beaten.
 */
async function lookAround(start: 'new' | 'middle' = 'middle') {
  const game = await enterWorld({ start });
  const socket = GameSocket.getInstance();
  socket.request(C_MAP_LIST, { posX: HOME.x, posY: HOME.y });
  await game.run();
  return { game, server: game.server, socket, store: WarfareMapManager.getInstance() };
}

test('a new player has a weak monster and all camps next door, and nothing stands on a decoration', async () => {
  const { server, store } = await lookAround('new');
  expect(store.getMapVo(HOME.x, HOME.y)?.isMine).toBe(true);
  expect(store.getMapVo(WEAK.x, WEAK.y)).toMatchObject({ type: MapType.MONSTER, level: 1 });
  const cities = tilesAround(server, HOME, 7).filter(({ type }) => type === MapType.PLAYER);
  // Seven cities are the player's own and the six neighbours', and between them they must cover
  // three camps.
  expect([cities.length, new Set(cities.map(({ owner }) => owner?.camp)).size]).toEqual([7, 3]);

  // The unpacked map starts with a big-endian length of four bytes, followed by that many bytes of
  // JSON, in which decorations are keyed as `x_y`.
  const file = inflateSync(packMap());
  const { decorations }: MapConfig = JSON.parse(file.toString('utf8', 4, 4 + file.readInt32BE()));
  expect(tilesAround(server, HOME, 40).filter(({ x, y, type }) => type && decorations[`${x}_${y}`])).toEqual([]);
});

test('the client hears of a monster that goes and comes back, of a rival’s march and of the truce', async () => {
  const { game, server, socket, store } = await lookAround();
  // A function, because the store has to be read anew after each run.
  const seen = () => [
    store.getMapVo(WEAK.x, WEAK.y)?.type,
    store.getMapAttackDic().size,
    store.getMapVo(HOME.x, HOME.y)?.isInTruce,
  ];
  clearTile(server, tileAt(server, WEAK));
  letRivalAct(server, 'march');
  setBuffEnd(server, 1, server.now() + 9000);
  server.gm('add gold 1');
  await game.run();
  expect(seen()).toEqual([MapType.SPACE, 1, true]);
  // At 7 seconds a tile, 300 seconds are enough for a ride of some 21 tiles out and the same back,
  // so the march is gone. The truce would last 9,000 seconds, so it is the cancel request that
  // ends it.
  server.skip(300);
  socket.request(C_CANCEL_PROTECT_TIME, {});
  await game.run();
  expect(seen()).toEqual([MapType.MONSTER, 0, false]);
});

test('whoever drags the map beyond its edge finds nothing there', async () => {
  const { game, socket, store } = await lookAround();
  // The row is negative, so it lies off the map. The store must still hold an empty tile there,
  // since a missing one would give `undefined` and fail the last check.
  const beyond = { x: 16, y: -16 };
  socket.request(C_MAP_LIST, { posX: beyond.x, posY: beyond.y });
  await game.run();
  expect(store.currentPosition).toMatchObject(beyond);
  expect(store.getMapVo(beyond.x, beyond.y)?.type).toBe(MapType.SPACE);
});

test('the search finds every level of monster; bookmarks and the radar are answered', async () => {
  const { game, server, socket, store } = await lookAround();
  const levels = Array.from({ length: store.getManorMaxLvl() }, (_, at) => at + 1);
  for (const level of levels) socket.request(C_MAP_SEARCH, { searchType: MapType.MONSTER, levelList: [level] });
  // Type 1 adds and type 2 removes. Column 5 is added twice and must be kept once; column 6 is
  // added and removed again, which leaves `5_9` alone.
  for (const [type, targetX] of [
    [1, 5],
    [1, 5],
    [1, 6],
    [2, 6],
  ])
    socket.request(C_BOOKMARK_CHANGE, { type, targetX, targetY: 9 });
  socket.request(C_BOOKMARK_LIST);
  socket.request(C_MAP_RADAR, { areaId: 12 });
  await game.run();
  const found = levels.map((level) => store.getPointResPosition(MapType.MONSTER, [level]));
  // The level is read from the server's tile, not from the client's copy, so a wrong position
  // shows up as a wrong level.
  expect(found.map((spot) => typeof spot === 'object' && spot && tileAt(server, spot).level)).toEqual(levels);
  expect(store.getCollectKeys()).toEqual(['5_9']);
  expect(store.mapRadarArr.length).toBeGreaterThan(7);
});

test('only beaten monsters are swept, and a find is received once, when its time is over', async () => {
  const { game, server, socket } = await lookAround();
  const stock = () => [MoneyId.MARCHING_ORDERS, MoneyId.FOOD].map((tid) => owned(server, tid));
  const [orders, food] = stock();
  // Level 5 is one above what this start has beaten, so its sweep is refused, and just the three
  // of level 2 cost orders.
  for (const lvl of [5, 2]) socket.request(C_MAP_MONSTER_SWEEP, { lvl, count: 3 });
  socket.request(C_COLLECT_SPECIAL_RESOURCE, { resourceId: 2 });
  socket.request(C_RECEIVE_SPECIAL_RESOURCE, { resourceId: 2 });
  await game.run();
  expect(stock()).toEqual([orders - 3, food + 1200]);
  server.skip(10);
  // Both receives come after the time is over, yet one pays: food rises from 1,200 to 4,200 above
  // the start, by 3,000.
  for (let i = 0; i < 2; i++) socket.request(C_RECEIVE_SPECIAL_RESOURCE, { resourceId: 2 });
  await game.run();
  expect(stock()).toEqual([orders - 3, food + 4200]);
});

test('the details name the guards of a monster, the rival on a farm, and a village’s tributes', async () => {
  const { game, socket, store } = await lookAround();
  const seen: MapCheckVo[] = [];
  // The listener has to be in place before the requests go out. It collects the answers in order,
  // which is what the destructuring below relies on.
  GameDispatcher.getInstance().addEventListener(EventName.MAP_CHECK_VO_UPDATE, ({ data }) => seen.push(data), null);
  for (const [right, down] of [
    [2, 5],
    [5, 5],
    [2, 3],
  ])
    socket.request(C_MAP_VIEW, { targetX: HOME.x + right, targetY: HOME.y + down });
  await game.run();
  const [monster, farm, village] = seen;
  expect(monster.totalFight).toBe(store.getManorVoByLvl(12, MapType.MONSTER)?.deployFight);
  expect(farm).toMatchObject({ inCollection: true, isHpFull: true });
  expect(farm.teamLeftHp).toBeGreaterThan(0);
  // A start fills in beaten monsters but no villages, so the village counts as not passed and has
  // its tributes left.
  expect(village).toMatchObject({ isPass: false, tributeLeftCount: 5, tributeTime: 0 });
});
