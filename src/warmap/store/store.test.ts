/*
 * Plays the server's part towards the map store and reads back what the store then knows. The
 * first test checks only the arithmetic of the grid; the others start with `emptyStore`, whose
 * `receive` hands in an answer centred on a given tile. Within a test the order of the calls
 * matters, since each step builds on the tiles, resources or search results that the earlier ones
 * left.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { Manager } from '#core/state/Manager';
import { RoleManager } from '#player/role/RoleManager';
import { make } from '#sandbox/game/records';
import { enterWorld } from '#test/game/startClient';
import { MapConst } from '../tile/MapConst';
import { M_MAP_LIST, M_MAP_SEARCH } from '../tile/messages';
import { MapMsgVo, SpecialResourceMsgVo } from '../tile/records';
import { NOTHING_FOUND } from './PointSearch';
import { WarfareMapManager } from './WarfareMapManager';

const tile = (posX: number, posY: number, type: number = MapType.FARM) => make(MapMsgVo, { posX, posY, type });

async function emptyStore() {
  const game = await enterWorld();
  const store = WarfareMapManager.getInstance();
  await game.until(() => store.mapAreaConfig.length, 'the areas');
  // Empties the list of special resources, so that the only ones on the map are those that a test
  // adds.
  store.updateSpecialResourceList([]);
  const receive = (posX: number, posY: number, ...mapList: MapMsgVo[]) =>
    store.updateMapListAfterRequest(make(M_MAP_LIST, { posX, posY, mapList }));
  return { game, store, receive };
}

test('every pixel of a diamond belongs to its tile', () => {
  const { x, y } = MapConst.getCentreByGridPos(12, 40);
  const at = (dx: number, dy: number) => Object.values(MapConst.getGridPosByPixel(x + dx, y + dy)).join();
  // The box is 200 by 100 pixels, so the diamond reaches 100 pixels sideways and 50 up and down;
  // 99 and 49 stay just inside.
  expect([at(0, 0), at(-99, 0), at(99, 0), at(0, -49), at(0, 49)]).toEqual(Array(5).fill('12,40'));
  // Here `across` is -14 and `down` is 25.99, so the floors of 11.99 and 39.99 give the tile
  // above.
  expect(at(0, -51)).toBe('11,39');
});

test('an answer tells what came and went, tiles keep their records, and the logout ends them', async () => {
  const { store, receive } = await emptyStore();
  const changes: string[] = [];
  store.addEventListener(EventName.WARFARE_MAP_UPDATE, ({ data }) => {
    const [came, went] = [data.newMapVoDic, data.deleteMapVoDic].map((tiles) => [...tiles.values()]);
    changes.push(`+${came.map(({ posKey }) => posKey)} -${went.map(({ posKey }) => posKey)}`);
  });
  receive(10, 10, tile(1, 1), tile(20, 20));
  const kept = store.getMapVo(20, 20);
  // The answer around (25, 25) covers 10 to 40 on both axes, so (1, 1) drops out. Tile (20, 20)
  // stays and only changes its type, so it counts neither as come nor as gone.
  receive(25, 25, tile(20, 20, MapType.MONSTER), tile(30, 30));
  expect(changes).toEqual(['+1_1,20_20 -', '+30_30 -1_1']);
  // `kept` was fetched before the second answer, so its new type shows that the record was updated
  // in place and not replaced.
  expect([store.getMapVo(1, 1), kept?.type]).toEqual([null, MapType.MONSTER]);
  // The scope reaches 15 tiles from the centre, with the edge included: 25 + 15 = 40.
  expect([store.checkIsInServerDataScope(40, 10), store.checkIsInServerDataScope(41, 10)]).toEqual([true, false]);

  Manager.forgetPlayer();
  // The tiles belong to the player and go, while the names of the areas come from the config and
  // stay.
  expect([store.getMapVo(20, 20), store.getMapAreaNameByPos(120, 160)]).toEqual([null, '弘农郡']);
});

test('a large answer takes a few frames, but a push that comes meanwhile is newer, and a leap waits for nothing', async () => {
  const { game, store, receive } = await emptyStore();
  // A full answer has 31 by 31 tiles, from x - 15 to x + 15 and from row 0 to row 30.
  const around = (x: number) => Array.from({ length: 961 }, (_, i) => tile(x - 15 + (i % 31), Math.floor(i / 31)));
  receive(100, 15, ...around(100));
  receive(102, 15, ...around(102));
  // The second answer is still being worked in, so the position is that of the first.
  expect(store.currentPosition?.x).toBe(100);
  store.activeUpdateMapList({ mapList: [tile(100, 15, MapType.MONSTER)], mapSeizeList: [] });
  await game.run(500);
  // The waiting answer has a farm at (100, 15), but the push came after it and must not be
  // overwritten.
  expect([store.currentPosition?.x, store.getScopeMapVo(100, 15)?.type]).toEqual([102, MapType.MONSTER]);
  receive(105, 15, ...around(105));
  await game.run(500);
  // The scope now runs from 90 to 120: column 120 is new, and column 88, which the answer around
  // 102 still had, is gone.
  expect([store.getScopeMapVo(120, 0)?.type, store.getScopeMapVo(88, 0)]).toEqual([MapType.FARM, null]);
  // Around 150 the scope starts at 135 and shares no tile with the old one, so the position
  // changes without any frames in between.
  receive(150, 15, ...around(150));
  expect(store.currentPosition?.x).toBe(150);
});

test('a special resource takes an empty tile near the city, makes way for what the server puts there, and moves with the city', async () => {
  const { store, receive } = await emptyStore();
  // Lists where resource 77 stands in the 9 by 9 square around the city, from x - 4 to x + 4 and
  // from y 156 to 164.
  const find = (x = 120) => {
    const around = Array.from({ length: 81 }, (_, i) => store.getScopeMapVo(x - 4 + (i % 9), 156 + Math.floor(i / 9)));
    return around.filter((each) => each?.specialResourceId === 77).map((each) => [each?.posX ?? 0, each?.posY ?? 0]);
  };
  const home = tile(120, 160, MapType.PLAYER);
  // The resource is known before any tile is, so it can get its place only when the answer
  // arrives.
  store.updateSpecialResource(make(SpecialResourceMsgVo, { resourceId: 77, resourceTId: 1, state: 1 }));
  receive(120, 160, home);
  const [[x, y]] = find();
  receive(121, 160, home);
  // Looking from another position must not make the resource jump to another tile.
  expect(find()).toEqual([[x, y]]);
  // The server now puts a farm on the very tile that the resource took, so the resource has to
  // turn up on another one.
  receive(120, 160, home, tile(x, y));
  expect([store.getMapVo(x, y)?.type, find().length]).toEqual([MapType.FARM, 1]);
  // The city moves so far that the known tiles don't reach it, and the player looks there.
  RoleManager.selfPlayerVo.mapCenterPt = { x: 100, y: 160 };
  // The known tiles start at x 105, while the new city is at x 100, so the resource has left its
  // old place and isn't shown there.
  expect(find()).toEqual([]);
  receive(100, 160, tile(100, 160, MapType.PLAYER));
  expect(find(100)).toHaveLength(1);
  store.removeSpecialResourceData(77);
  expect(find(100)).toEqual([]);
  // These are more special resources than there are tiles around the city.
  for (let resourceId = 100; resourceId < 200; resourceId++) {
    store.updateSpecialResource(make(SpecialResourceMsgVo, { resourceId, resourceTId: 1, state: 1 }));
    expect(store.getUnplacedSpecialResource()).toBeNull();
    // Removing a resource has to free its tile, or the later ones of this loop would find no room.
    store.removeSpecialResourceData(resourceId);
  }
});

test('a search gives the nearest first, then another, and knows "nothing" from "not asked"', async () => {
  const { store } = await emptyStore();
  const found = (level: number, ...xs: number[]) => {
    const posList = xs.map((x) => ({ x, y: 160 }));
    store.updatePointResPositionArray(make(M_MAP_SEARCH, { searchType: MapType.ORE, levelList: [level], posList }));
  };
  // Each call moves on to the next point, so the order of the calls in the expectations below
  // matters.
  const next = (level: number) => store.getPointResPosition(MapType.ORE, [level]);
  found(1, 100, 122);
  // An answer without points still counts as an answer, which is why level 2 gives `NOTHING_FOUND`
  // and level 3, never asked for, gives null.
  found(2);
  expect([next(1), next(1), next(2), next(3)]).toEqual([{ x: 122, y: 160 }, { x: 100, y: 160 }, NOTHING_FOUND, null]);
  // After the last point the server has to be asked, since the player may have beaten the first one by now.
  expect(next(1)).toBeNull();

  // Each new search gets the same answer, and still leads the player to the next point.
  store.clearPointResPositionArray();
  const searches = Array.from({ length: 4 }, () => {
    found(1, 126, 122, 124);
    return next(1);
  });
  // The points are sorted to 122, 124, 126, and the place in that order outlives each new answer;
  // the fourth search starts again at 122.
  expect(searches).toEqual([122, 124, 126, 122].map((x) => ({ x, y: 160 })));
});
