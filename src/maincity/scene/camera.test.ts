/*
 * Drives the camera through the whole engine: touches, wheel steps and moves go in, and the tests
 * read which point of the scene is then drawn in the middle of the screen. Apart from the table
 * for `ckeckInRectX`, the tests start from `openScene`, whose numbers they rely on: a viewport of
 * 640 × 1136 and a camera at 2000, 2000 with fov 1. The fov is the number of scene pixels per
 * screen pixel, so a smaller one zooms in. Glides, moves and late callbacks need time, which
 * `game.run` lets pass.
 */
import { expect, test, vi } from 'vitest';
import { GameView } from '#core/app/GameView';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { FRAME_TIME } from '#engine/Engine';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { TestGame } from '#test/game/TestGame';
import { Camera2D } from './Camera2D';
import { MainCitySceneController } from './MainCitySceneController';

const { TOUCH_BEGIN, TOUCH_CANCEL, TOUCH_TAP } = EngineTouchEvent;

/** Makes a scene of 6000 × 6000, with a building in the middle of the screen and a bar of the HUD at its lower edge. */
function openScene() {
  const game = new TestGame();
  game.engine.stage.addChild(new GameView());
  const controller = MainCitySceneController.getInstance();
  controller.init();
  // `setCameraFov` and the wheel callback are left out, since the controller skips functions that
  // a scene doesn't have.
  const scene = Object.assign(new Container(), { updateCameraPos: vi.fn() });
  const building = area(scene, 1800, 1800, 400, 400);
  area(LayerManager.mainUILayer, 0, 1000, 640, 136);
  LayerManager.sceneLayerAddChild(scene);
  // At fov 1, view coordinates equal the scene's, so 2000, 2000 is the centre of the building,
  // which reaches from 1800 to 2200. The fov may go from 0.5 to 2.
  controller.setCamera2D(scene, 2000, 2000, 2, 0.5, 1, 6000, 6000);
  const events: string[] = [];
  for (const name of ['BEGIN', 'MOVE', 'END'] as const) {
    GameDispatcher.getInstance().addEventListener(EventName[`CAMERA_DRAG_${name}`], () => events.push(name));
  }
  const { camera } = controller;
  /** The point of the scene that is drawn in the middle of the screen. */
  const middle = () => {
    // This asks the display tree and not the camera, so it also shows whether the scene was really
    // moved. 320, 568 is half the viewport.
    const { x, y } = scene.toLocal({ x: 320, y: 568 });
    return [Math.round(x), Math.round(y)];
  };
  return { game, touch: game.engine.touch, controller, camera, scene, building, events, middle };
}

function area(parent: DisplayObject, x: number, y: number, width: number, height: number): DisplayObject {
  return Object.assign(parent.addChild(new Container()), { x, y, width, height, touchEnabled: true, touchArea: true });
}

/**
 * The returned array goes on filling after the call, so this must be called before the touches are
 * sent.
 */
function heard(object: DisplayObject, ...types: string[]): string[] {
  const found: string[] = [];
  for (const type of types) object.addEventListener(type, () => found.push(type));
  return found;
}

test.each([
  [100, 1, 320],
  [500, 1, 500],
  [700, 1, 580],
  [700, 2, 320],
])('position %i at fov %i stays inside a scene 900 wide: %i', (position, fov, kept) => {
  // At fov 1 the middle must stay 320 from both edges, thus between 320 and 900 - 320 = 580. At
  // fov 2 the scene is only 450 wide in view coordinates, less than the viewport. Then the lower
  // bound wins, and the left edges meet.
  expect(new Camera2D(640, 1136).ckeckInRectX(position, 900, fov)).toBe(kept);
});

test('the scene follows the finger, also over the HUD, and a finger that rests flings nothing', async () => {
  const { game, touch, controller, middle } = openScene();
  touch.touchBegin(300, 800, 1);
  touch.touchMove(200, 900, 1);
  touch.touchMove(100, 1100, 1);
  // The finger has gone 200 to the left and 300 down, so the middle goes the other way, to 2000 +
  // 200 and 2000 - 300. At y = 1100 the finger is on the HUD's bar, which begins at 1000.
  expect(middle()).toEqual([2200, 1700]);
  // The right edge is at 2200 + 320 = 2520, and edges count as on the screen.
  expect([controller.isInScreen(2520, 1700), controller.isInScreen(2521, 1700)]).toEqual([true, false]);
  // This is longer than the 100 ms that `DragSpeed` remembers, so no step is left when the finger
  // is lifted.
  await game.run(150);
  touch.touchEnd(100, 1100, 1);
  await game.run(1100);
  expect(middle()).toEqual([2200, 1700]);
});

test.each([1, 4])('a flick with %i moves a frame glides on for half a second of its speed', async (moves) => {
  const { game, touch, middle } = openScene();
  let x = 600;
  touch.touchBegin(x, 300, 1);
  for (let frame = 0; frame < 6; frame++) {
    await game.run();
    for (let move = 0; move < moves; move++) {
      // The finger covers `FRAME_TIME` pixels per frame however many events report it, which makes
      // one pixel per millisecond.
      x -= FRAME_TIME / moves;
      touch.touchMove(x, 300, 1);
    }
  }
  touch.touchEnd(x, 300, 1);
  await game.run(1100);
  // The drag itself gives 200. At one pixel per millisecond, half a second of glide adds 500.
  expect(middle()).toEqual([2000 + 200 + 500, 2000]);
});

test('a glide ends at the edge of the scene', async () => {
  const { game, middle } = openScene();
  await game.drag({ x: 20, y: 100 }, { x: 620, y: 900 }, 100);
  await game.run(1100);
  // With half the viewport on each side, this is the nearest that the middle can come to the upper
  // left corner.
  expect(middle()).toEqual([320, 568]);
});

test('two fingers zoom about the middle within the bounds, and the one that stays drags on without a jump', () => {
  const { touch, camera, middle } = openScene();
  touch.touchBegin(200, 100, 1);
  touch.touchMove(250, 100, 1);
  touch.touchBegin(350, 100, 2);
  touch.touchMove(450, 100, 2);
  expect(camera.getFov()).toBeCloseTo(0.8);
  touch.touchMove(50, 100, 1);
  // The first finger dragged by 50 before the second came down, hence 1950. The pinch itself must
  // not shift the middle, and the fov ends at its lower bound.
  expect([camera.getFov(), ...middle()]).toEqual([0.5, 1950, 2000]);
  touch.touchEnd(50, 100, 1);
  touch.touchMove(410, 100, 2);
  // The remaining finger moves by 40 on the screen, which is 40 × 0.5 = 20 in the scene.
  expect(middle()).toEqual([1970, 2000]);
});

test('a touch that the system takes away ends without a fling, and leaves no finger down', async () => {
  const { game, touch, controller, camera, middle } = openScene();
  touch.touchBegin(300, 100, 1);
  touch.touchMove(200, 100, 1);
  touch.touchCancel(1);
  await game.run(1100);
  touch.touchBegin(300, 100, 2);
  touch.touchMove(200, 100, 2);
  touch.touchCancel(2);
  // Each drag adds 100. If the cancelled finger 1 still counted, finger 2 would make a pinch and
  // not a drag.
  expect([camera.getFov(), ...middle()]).toEqual([1, 2200, 2000]);
  controller.cameraMoveTo(3000, 3000, 100);
  await game.run(200);
  expect(middle()).toEqual([3000, 3000]);
});

test.each([
  [80, 80, TOUCH_TAP],
  [81, 0, TOUCH_CANCEL],
  [0, -81, TOUCH_CANCEL],
])('a finger that moves by %i, %i on a building gives it a %s', (dx, dy, outcome) => {
  const { game, touch, building } = openScene();
  const told = heard(building, TOUCH_BEGIN, TOUCH_CANCEL, TOUCH_TAP);
  const taps = heard(game.engine.stage, TOUCH_TAP);
  touch.touchBegin(320, 568, 1);
  touch.touchMove(320 + dx, 568 + dy, 1);
  touch.touchEnd(320 + dx, 568 + dy, 1);
  expect(told).toEqual([TOUCH_BEGIN, outcome]);
  // The stage must hear one tap and not two, though the touch layer passes it to the scene as
  // well.
  expect(taps).toHaveLength(outcome === TOUCH_TAP ? 1 : 0);
});

test('neither finger of a pinch taps a building', () => {
  const { touch, building } = openScene();
  const told = heard(building, TOUCH_CANCEL, TOUCH_TAP);
  touch.touchBegin(300, 568, 1);
  touch.touchBegin(340, 568, 2);
  touch.touchEnd(340, 568, 2);
  touch.touchEnd(300, 568, 1);
  // Only the first finger gets a cancel, because the second one's begin is never passed on to the
  // scene.
  expect(told).toEqual([TOUCH_CANCEL]);
});

test('a tap is followed by a second of events, of which the scene hears nothing', async () => {
  const { game, scene, events } = openScene();
  // `setCamera2D` has already called this function once.
  scene.updateCameraPos.mockClear();
  await game.tap({ x: 50, y: 50 });
  await game.run(1100);
  expect(events.join(' ')).toMatch(/^BEGIN BEGIN( MOVE){30,31} END$/);
  expect(scene.updateCameraPos).not.toHaveBeenCalled();
});

test('a move takes its time by the distance, arrives in spite of a zoom, and its callback may move on', async () => {
  const { game, controller, camera, middle, events } = openScene();
  const stops: unknown[] = [];
  const note = (name: string) => stops.push([name, ...middle()]);
  controller.cameraMoveTo(2000, 2000, 0, note, null, 'there already');
  // The camera is there already, so the time is 0, and no drag event may be sent.
  expect(events).toEqual([]);
  const time = controller.cameraMoveTo(3800, 2000, 0, () => {
    note('first');
    controller.cameraMoveTo(3000, 9000, 100, note, null, 'at the edge');
  });
  controller.cameraFovTo(2, 300);
  await game.run(900);
  // 1800 pixels at 3600 pixels per second take 500 ms. The time is set at the start, at fov 1, and
  // the later zoom doesn't change it.
  expect([time, camera.getFov()]).toEqual([500, 2]);
  expect(stops).toEqual([
    ['there already', 2000, 2000],
    ['first', 3800, 2000],
    ['at the edge', 3000, 6000 - 1136],
  ]);
});

test('a finger stops a move, whose callback waits until the camera rests; a logout drops it', async () => {
  const { game, controller, middle } = openScene();
  const arrived = vi.fn();
  controller.cameraMoveTo(4000, 2000, 1000, arrived);
  await game.run(100);
  const stopped = middle();
  await game.tap({ x: 50, y: 50 });
  await game.run(900);
  expect(arrived).not.toHaveBeenCalled();
  await game.run(200);
  // The tap holds the callback back for about a second, but doesn't lose it.
  expect([middle(), arrived.mock.calls.length]).toEqual([stopped, 1]);

  controller.cameraMoveTo(4000, 2000, 1000, arrived);
  await game.run(100);
  controller.clear();
  await game.run(1100);
  expect(arrived).toHaveBeenCalledOnce();
});

test('the wheel zooms about the middle, and says nothing at a bound', () => {
  const { controller, camera, middle, events } = openScene();
  // 0 and -1 are ignored. The first 2 halves the fov to 0.5, and the second can't go lower, so
  // there is one MOVE.
  for (const data of [0, -1, 2, 2]) controller.onMouseWheelScale({ data });
  expect([camera.getFov(), ...middle(), ...events]).toEqual([0.5, 2000, 2000, 'MOVE']);
});

test('a scene that is not shown is neither moved nor dragged, and catches up when it comes back', async () => {
  const { game, controller, scene, middle } = openScene();
  LayerManager.sceneLayerRemoveChild(scene);
  controller.cameraMoveTo(3000, 2000, 100);
  await game.run(200);
  await game.drag({ x: 300, y: 100 }, { x: 100, y: 100 });
  expect(middle()).toEqual([2000, 2000]);
  LayerManager.sceneLayerAddChild(scene);
  // The move counts although the scene was away, but the drag doesn't, or else the middle would be
  // at 3200.
  expect(middle()).toEqual([3000, 2000]);
});
