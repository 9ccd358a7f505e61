/*
 * Checks which tiles are chosen for a map position, then how the ground loads, hides, releases and
 * reuses their images, and last that the set-up callback runs once. The middle test drives
 * updatePos and the clock by hand, so its distances and times are tied to the constants in
 * MainCityMapBg.
 */
import { expect, test, vi } from 'vitest';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { MainCityMapBg } from './MainCityMapBg';
import { columnOf, rowOf, tilesInSight } from './tiles';

/** Makes a ground that isn't on the stage, so that no tiles of the sample have to be painted. */
function layGround() {
  const map = new Container();
  const ground = map.addChild(new MainCityMapBg());
  const ready = vi.fn();
  ground.init(ready, map);
  // The first child is the small picture of the whole ground, which isn't a tile.
  const tiles = () => ground.children.slice(1).filter((child) => child instanceof Image);
  // Since loadNext makes one tile a frame, the default gives time for 15 tiles.
  const moveTo = (x: number, frames = 15) => {
    map.x = x;
    ground.updatePos();
    for (let frame = 0; frame < frames; frame++) Clock.getInstance().advance(1);
  };
  return { map, ready, tiles, moveTo };
}

// In the last case, the visible height runs from 1040 to about 3042, so its middle is in row 3.
// Row 6 starts at 3072, within the margin of 100, and only the offsets for tall stages reach it.
test.each([
  { x: 0, y: 0, scale: 1, height: 1136, rows: [0, 2], columns: [0, 1] },
  { x: -2000, y: -1500, scale: 1, height: 1136, rows: [2, 5], columns: [3, 5] },
  { x: -1000, y: -800, scale: 0.5, height: 1136, rows: [3, 7], columns: [4, 6] },
  { x: -4992, y: -3472, scale: 1, height: 1136, rows: [6, 8], columns: [9, 10] },
  { x: -1000, y: -650, scale: 0.65, height: 1386, rows: [1, 6], columns: [2, 4] },
])('a map at $x, $y × $scale on a stage $height high shows rows $rows of columns $columns', (seen) => {
  new TestGame().engine.stage.stageHeight = seen.height;
  const ids = [...tilesInSight(seen.x, seen.y, seen.scale)];
  const span = (values: number[]) => [Math.min(...values), Math.max(...values)];
  expect([span(ids.map(rowOf)), span(ids.map(columnOf))]).toEqual([seen.rows, seen.columns]);
  // Ids are unique, so the full count proves that the rectangle has no gaps.
  expect(ids).toHaveLength((seen.rows[1] - seen.rows[0] + 1) * (seen.columns[1] - seen.columns[0] + 1));
});

test('tiles come one a frame after a real move, are kept hidden for a while, and then serve other places', () => {
  const { clock } = new TestGame().engine;
  const { tiles, moveTo } = layGround();
  const shown = () => tiles().flatMap(({ visible, resName }) => (visible ? resName : []));
  moveTo(-240, 2);
  expect(shown()).toEqual(['1_1_jpg', '1_0_jpg']);
  // This is 59 pixels from the last refresh at -240, one short of REFRESH_DISTANCE.
  moveTo(-299);
  expect(shown()).not.toContain('1_2_jpg');
  moveTo(-300);
  expect(shown()).toContain('1_2_jpg');
  const first = tiles();
  moveTo(-3000);
  expect(shown()).not.toContain('1_2_jpg');
  // The first move only refreshes, because REFRESH_TIME has passed. The second finds nothing to
  // refresh and can reach the sweep.
  const rest = (time: number) => {
    clock.now += time;
    moveTo(-3000);
    moveTo(-3000);
  };
  // Sweeping starts 70 seconds after init (KEEP_TIME + SWEEP_TIME), so the hidden tiles survive 69
  // seconds but not the 2 that follow.
  rest(69_000);
  expect(tiles()).toEqual(expect.arrayContaining(first));
  rest(2000);
  expect(tiles().filter(({ visible }) => !visible)).toEqual([]);
  moveTo(-300);
  expect(shown()).toContain('1_2_jpg');
  // The released images must be back on the ground, taken from the cache.
  expect(first.filter(({ parent }) => !parent)).toEqual([]);
});

test.each(['there', 'missing'])('the city is set up once when the picture of the whole is %s', async (state) => {
  const game = new TestGame();
  await furnishGame(game);
  if (state === 'missing') ResourceManager.getInstance().setFetch(async () => new Response(null, { status: 404 }));
  const { map, ready } = layGround();
  game.engine.stage.addChild(map);
  await game.until(() => ready.mock.calls.length);
  map.removeFromParent();
  game.engine.stage.addChild(map);
  await game.run(100);
  // One entry means one call, even after the map was added again, and the entry itself is the
  // call's `this`.
  expect(ready.mock.contexts).toEqual([map]);
});
