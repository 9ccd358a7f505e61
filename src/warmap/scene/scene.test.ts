/*
 * Plays the map's scene through a whole test client: fingers, wheel and bus events go in, and the
 * tests read the scene, the texts on the screen and the requests that reached the test server.
 * Most tests start with `enterMap`, which puts a stub in place of the tile's menu, logs in and
 * waits until the scene is open. Time passes only where a test runs the game, so each wait has to
 * outlast the glide or the answer that is checked after it.
 */
import { expect, test, vi } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { HandlerType } from '#core/const/HandlerType';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { jumpOf } from '#guide/functionOpen/jumps';
import { answer } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { Label } from '#ui/text/Label';
import { WarfareMapController } from '../control/WarfareMapController';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { C_MAP_LIST, C_MAP_SEARCH, M_MAP_LIST, M_MAP_MONSTER_SWEEP, M_MONSTER_MAX_LV } from '../tile/messages';
import { MapHud } from './MapHud';
import { MovePointPanel } from './MovePointPanel';
import { sceneParts } from './sceneParts';
import { tilePicture } from './tilePicture';
import { WarfareMap } from './WarfareMap';

/**
 * The tile of the player's own city. The map opens with it in the middle and selected, so many
 * tests compare `centre` and `selected` with it.
 */
const HOME = { x: 120, y: 160 };
/**
 * Unlike `HOME`, this is a point on the stage, in pixels, where drags begin.
 */
const MIDDLE = { x: 320, y: 640 };

/**
 * Both waits are needed. `isFinish` is still true from the scene before, so waiting only for true
 * would return at once, before the change has begun.
 */
async function changeScene(game: TestGame, event: 'ENTER_WARFARE_MAP' | 'SHOW_MAINCITY_MAP'): Promise<void> {
  GameDispatcher.send(event);
  await game.until(() => !LoadingSceneView.getInstance().isFinish, 'the curtain');
  await game.until(() => LoadingSceneView.getInstance().isFinish, 'the scene');
  await game.run(100);
}

/** Enters the map with a stand-in for the tile's menu, which only remembers its tile. */
async function enterMap(stageHeight = 1136) {
  const menu = {
    tile: null as MapVo | null,
    isShow: false,
    visible: true,
    // `Object.assign` changes the same object that the scene holds, so a test can read `menu.tile`
    // after each tap. The position that the scene passes is ignored.
    show: (tile: MapVo) => void Object.assign(menu, { tile, isShow: true }),
    hide: () => void Object.assign(menu, { tile: null, isShow: false }),
  };
  // The answers are set before the client starts, so that the scene finds them when it is built.
  // It gets no marches and no HUD parts from other features.
  answer(sceneParts, { tileMenu: () => menu, makeHud: {}, makeMarches: null });
  const game = await enterWorld();
  // The height is set before the map is entered, so the scene opens with it.
  game.engine.stage.stageHeight = stageHeight;
  await changeScene(game, 'ENTER_WARFARE_MAP');
  const map = game.find(WarfareMap) as WarfareMap;
  // The point is worked out at the time of the tap, from the map's scroll and zoom at that moment.
  // The tile has to be on the screen by then.
  const tapTile = (x: number, y: number) => game.tap(map.toGlobal(MapConst.getCentreByGridPos(x, y)));
  return { game, map, menu, tapTile, hud: game.find(MapHud) as MapHud, touch: game.engine.touch };
}

/** The tiles on the screen that should have a picture but don't. */
function holesIn(map: WarfareMap): string[] {
  // The visible rectangle is sampled every 50 pixels across and 25 down, so one tile can be listed
  // several times. A tile counts as a hole if it should have a picture but has none, or if it lies
  // outside the area that the server's data covers. Bare land, for which `tilePicture` gives null,
  // is a hole only in the second case.
  const holes: string[] = [];
  for (let px = map.sight.left; px < map.sight.right; px += 50) {
    for (let py = map.sight.top; py < map.sight.bottom; py += 25) {
      const { x, y } = MapConst.getGridPosByPixel(px, py);
      const store = WarfareMapManager.getInstance();
      const isMissing = tilePicture(x, y, store.getScopeMapVo(x, y)) && !map.tiles.getCurMapGridByPos(x, y);
      if (isMissing || !store.checkIsInServerDataScope(x, y)) holes.push(`${x},${y}`);
    }
  }
  return holes;
}

test('the map opens on the city, has no holes while it is dragged, and the arrow leads home', async () => {
  const { game, map, hud } = await enterMap();
  expect([hud.gPointTxt.text, hud.gSelfPosTxt.text]).toEqual([expect.stringContaining('(120,160)'), '主城']);
  expect(map.tiles.getCurMapGridByPos(HOME.x, HOME.y)).not.toBeNull();
  GameDispatcher.send(EventName.MOUSEWHEEL_SCALE, 0.1);
  expect(map.zoom).toBe(0.7);
  // Each stroke pulls the map 240 pixels right and 140 down, so five strokes take the city out of
  // view. The check comes 200 ms after the finger is lifted, when the map may still be gliding.
  for (let stroke = 0; stroke < 5; stroke++) {
    await game.drag({ x: 200, y: 600 }, { x: 440, y: 740 }, 300);
    await game.run(200);
    expect(holesIn(map)).toEqual([]);
  }
  // Dragging doesn't change the selection, though the city is so far away by now that its picture
  // has been dropped.
  expect(map.selected).toEqual(HOME);
  expect(map.tiles.getCurMapGridByPos(HOME.x, HOME.y)).toBeNull();
  // The map was dragged for two and a half seconds, which allows six requests.
  expect(game.server.sentOf(C_MAP_LIST).length).toBeLessThanOrEqual(6);

  await game.tap(hud.gArrowSp);
  await game.run(1600);
  expect([map.centre, map.selected, holesIn(map)]).toEqual([HOME, HOME, []]);
  // The view is home already, so this tap only brings up the message.
  await game.tap(hud.gArrowSp);
  expect(game.texts()).toContain('已在主城所在之处');
});

// The stage is 250 pixels taller than in the other tests, so more tiles are in sight. The two
// quick drags go 60 and 60 pixels in 100 ms, then 140 and 120 in 300 ms. After each, the view
// glides home, and only then are the corners checked. The last drag takes two seconds and is
// checked where it ends.
test('the corners of a long screen are filled after a drag or a glide that is too short to ask for more', async () => {
  const { game, map } = await enterMap(1386);
  GameDispatcher.send(EventName.MOUSEWHEEL_SCALE, 0.1);
  for (const [x, y, time] of [
    [360, 840, 100],
    [280, 780, 300],
  ]) {
    await game.drag({ x: 420, y: 900 }, { x, y }, time);
    await game.run(1900);
    GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: HOME, isTween: true });
    await game.run(1900);
    expect(holesIn(map)).toEqual([]);
  }
  await game.drag({ x: 480, y: 900 }, { x: 180, y: 650 }, 2000);
  await game.run(2000);
  expect(holesIn(map)).toEqual([]);
});

test('a server that sends the tiles of another place is asked again only once', async () => {
  const { game } = await enterMap();
  const { server } = game;
  const asked = server.sentOf(C_MAP_LIST).length;
  const elsewhere = { posX: 60, posY: 60 };
  // From here on, each request is answered with the tiles around (60,60), while the view moves to
  // (100,160).
  server.instead(C_MAP_LIST, () => server.send(M_MAP_LIST, { ...elsewhere, mapList: [elsewhere] }));
  GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: { x: 100, y: 160 } });
  await game.run(5000);
  // One request belongs to the move and one is the repeat. Five seconds are long enough for
  // further repeats to show up in the count.
  expect(server.sentOf(C_MAP_LIST)).toHaveLength(asked + 2);
});

test('a drag is flung by its speed, and a pinch keeps what is between the fingers', async () => {
  const { game, map, touch } = await enterMap();
  const { scrollH } = map;
  await game.drag(MIDDLE, { ...MIDDLE, x: 420 }, 300);
  await game.run(1100);
  // The finger goes only 100 pixels to the right, but `scrollH` has to fall by 200: the rest is
  // the glide after the finger is lifted.
  expect(scrollH - map.scrollH).toBeCloseTo(200, 0);

  // Pins and labels handle their taps themselves, so all other points must reach the map.
  const tapped = vi.fn();
  map.addEventListener(EngineTouchEvent.TOUCH_TAP, tapped);
  // The map's point halfway between the two fingers, which come down at 200 and 300.
  const between = map.toLocal({ x: 250, y: 700 });
  touch.touchBegin(200, 700, 1);
  touch.touchBegin(300, 700, 2);
  // The gap between the fingers grows from 100 to 300, but the zoom has to stop at 1.3. Their
  // middle moves to 350, and yet the point between them has to stay at 250, where the pinch began.
  touch.touchMove(500, 700, 2);
  touch.touchEnd(500, 700, 2);
  // The finger that is left must not drag the map. It is lifted exactly where it came down, so by
  // its position alone it would pass for a tap.
  touch.touchMove(100, 700, 1);
  touch.touchEnd(200, 700, 1);
  expect([map.zoom, map.selected]).toEqual([1.3, HOME]);
  expect(tapped).not.toHaveBeenCalled();
  expect(map.toGlobal(between).x).toBeCloseTo(250);
  expect(map.toGlobal(between).y).toBeCloseTo(700);
});

test.each(['a stranger finger', 'a cancel', 'a visit to the city'])('taps and drags outlive %s', async (trouble) => {
  const { game, map, touch, menu, tapTile } = await enterMap();
  const { zoom } = map;
  // This finger comes down on the HUD and is lifted over the map.
  if (trouble === 'a stranger finger') touch.touchBegin(320, 1110, 2);
  // Finger 7 starts a drag, which then ends in one of three ways: normally but with another finger
  // about, by a cancel, or in the city, after the scene has gone.
  touch.touchBegin(320, 640, 7);
  touch.touchMove(340, 640, 7);
  if (trouble === 'a stranger finger') touch.touchEnd(200, 640, 2);
  if (trouble === 'a visit to the city') await changeScene(game, 'SHOW_MAINCITY_MAP');
  if (trouble === 'a cancel') touch.touchCancel(7);
  else touch.touchEnd(340, 640, 7);
  if (trouble === 'a visit to the city') await changeScene(game, 'ENTER_WARFARE_MAP');
  await game.run(1100);
  // A finger that the map still believed to be down would turn this tap or the drag below into a
  // pinch. Therefore the tap has to open the city's menu, and the drag has to close it without
  // changing the zoom.
  await tapTile(HOME.x, HOME.y);
  expect(menu.tile?.isMine).toBe(true);
  await game.drag(MIDDLE, { x: 200, y: 640 });
  expect([map.zoom, menu.isShow]).toEqual([zoom, false]);
});

test('empty land has a menu, which stays while the view glides there and goes at a second tap', async () => {
  const { game, map, menu, tapTile } = await enterMap();
  const store = WarfareMapManager.getInstance();
  // Takes the first neighbour of the city that has no record in the store. If all four were taken,
  // `x` and `y` would be undefined.
  const [x, y] =
    [
      [121, 161],
      [119, 160],
      [120, 161],
      [121, 160],
    ].find(([x, y]) => !store.getMapVo(x, y)) ?? [];
  await tapTile(x, y);
  await game.run(1100);
  // The tap also centres the view on the tile, and the menu has to be open still when the glide is
  // over.
  expect([menu.tile?.type, map.centre]).toEqual([MapType.SPACE, { x, y }]);
  await tapTile(x, y);
  expect(menu.isShow).toBe(false);

  // These are the outskirts of a city that the server hasn't sent yet.
  jumpOf(HandlerType.OPEN_WORLDWAR)?.(['106', '176', 'true']);
  await game.run(1000);
  expect(map.selected).toEqual({ x: 105, y: 175 });
});

test("monsters' levels are red until those below them are beaten", async () => {
  const { game, map } = await enterMap();
  const redLevels = async (beaten: number) => {
    game.server.send(M_MONSTER_MAX_LV, { level: beaten });
    await game.run(100);
    // Lists a view and everything below it, parents first.
    const parts = (view: DisplayObject): DisplayObject[] => [view, ...view.children.flatMap(parts)];
    // Labels at -1000 or further left are off the screen, and aren't counted.
    return parts(map.tiles.gMapUIGridLayer).filter(
      (part) =>
        part instanceof Label && part.textColor === ColorUtil.RED_NUM && part.toGlobal({ x: 0, y: 0 }).x > -1000,
    ).length;
  };
  expect(await redLevels(0)).toBeGreaterThan(0);
  expect(await redLevels(100)).toBe(0);
});

test('coordinates lead into another area, but not into a locked one', async () => {
  const { game, map, hud } = await enterMap();
  await game.tap(hud.gBtnGo);
  await game.run(500);
  const panel = game.find(MovePointPanel) as MovePointPanel;
  // Only X is typed. Y keeps the value that the panel opened with, so the targets are (150,160),
  // which is locked, and (69,160) further down.
  panel.gStepperX.text = 150;
  await game.tap('前往');
  expect(game.texts()).toContain('该地区尚未开放');
  // The refusal leaves the view where it was and the panel open, so the test can go on typing in
  // it.
  expect(map.centre).toEqual(HOME);

  panel.gStepperX.text = 69;
  await game.tap('前往');
  await game.run(700);
  expect([map.centre, game.find(MovePointPanel)]).toEqual([{ x: 69, y: 160 }, null]);
  expect(game.texts().join()).toContain('汉中郡');
});

test('tiles are asked for at each entry and reconnection, and coming back is no move', async () => {
  const { game } = await enterMap();
  await changeScene(game, 'SHOW_MAINCITY_MAP');
  expect(WarfareMapManager.getInstance().inMap).toBe(false);
  await changeScene(game, 'ENTER_WARFARE_MAP');
  expect(game.texts()).not.toContain('已在主城所在之处');
  expect(game.server.sentOf(C_MAP_LIST)).toHaveLength(2);
  game.server.drop();
  // The first two requests came from the two entries. The third has to follow the lost connection
  // without any move of the player.
  await game.until(() => game.server.sentOf(C_MAP_LIST).length === 3, 'the tiles');
  expect([SceneManager.getInstance().inWarWorldMap(), GameManager.getInstance().isGameStart]).toEqual([true, true]);
});

test('a search of many levels that finds nothing says so once, and a sweep is summed by item', async () => {
  const { game } = await enterMap();
  const levelList = Array.from({ length: 20 }, (_, i) => i + 1);
  // The stand-in has no barbarians.
  WarfareMapController.getInstance().searchPointRes(MapType.NANBAN, levelList, true, true);
  await game.run(500);
  // Twenty levels are searched, but the request for level 0 may go out only once.
  expect(game.server.sentOf(C_MAP_SEARCH, { levelList: [0] })).toHaveLength(1);
  expect(game.texts()).toContain('附近没有找到符合条件的目标');

  const sums: number[][] = [];
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_MONSTER_SWEEP_AWARD_PANEL, ({ data }) => {
    sums.push(...data.awards.map(({ tid, count }) => [tid, count]));
  });
  // Item 2 comes in two lists, 5 and 1, which makes 6. Item 1 stays at 3 and is listed first,
  // though it was received later.
  const lists = [[{ tid: 2, count: 5 }], [{ tid: 1, count: 3 }], [{ tid: 2, count: 1 }]];
  game.server.send(M_MAP_MONSTER_SWEEP, { lvl: 1, count: 3, itemList: lists.map((awardList) => ({ awardList })) });
  await game.run(100);
  expect(sums.join(' ')).toBe('1,3 2,6');
});

test('who sets out before the map has come is told to wait, and gets there', async () => {
  const game = await enterWorld();
  const { file } = WarfareMapController.getInstance();
  file.isParsed = false;
  // The promise's function runs at once, so `come` is the real resolver before the event is sent.
  // Until it is called, the load stays pending.
  let come = () => {};
  vi.spyOn(file, 'loadMapXX').mockReturnValueOnce(
    new Promise((resolve) => {
      come = resolve;
    }),
  );
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.run(300);
  expect(game.texts()).toContain('地图正在加载，请稍候');
  // The stub parses nothing, so the test sets the flag itself, and does so before `come`, so that
  // whoever waits for the load finds it set.
  file.isParsed = true;
  come();
  await game.until(() => SceneManager.getInstance().inWarWorldMap(), 'the map');
});
