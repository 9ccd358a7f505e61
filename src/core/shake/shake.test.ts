/*
 * Moves a container with the quake functions and checks its offset from its place at (100, 50)
 * after each frame. Time passes only in `shake`, which puts the engine's clock forward by 33 ms a
 * frame, so a test can say in which frame a movement ends. `ended` counts the callbacks that have
 * run.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { Clock } from '#engine/time/Clock';
import { QuakeConst } from './QuakeConst';
import { QuakeUtil } from './QuakeUtil';

let layer: Container;
let ended: number;
beforeEach(() => {
  forgetSingles();
  ended = 0;
  layer = new Container();
  layer.position.set(100, 50);
});

/** The layer's distance from its place, after each of these frames. */
function shake(frames: number): { x: number; y: number }[] {
  return Array.from({ length: frames }, () => {
    Clock.getInstance().advance(33);
    return { x: layer.x - 100, y: layer.y - 50 };
  });
}

test('a jitter stays near the resting place and ends there', () => {
  QuakeUtil.quake(layer, QuakeConst.QUAKE_DATA_1, () => ended++);
  const steps = shake(5);
  expect(steps.every(({ x, y }) => x !== 0 && Math.abs(x) <= 12 && Math.abs(y) <= 12)).toBe(true);
  expect([ended, QuakeUtil.gQuakeDic.size]).toEqual([0, 1]);
  // The sixth frame is the last one: the layer is back, its entry is gone and the callback has
  // run.
  expect(shake(1)).toEqual([{ x: 0, y: 0 }]);
  expect([ended, QuakeUtil.gQuakeDic.size]).toEqual([1, 0]);
});

test('a shake with a direction goes to one side and to the other', () => {
  QuakeUtil.dirquake(layer, 0, QuakeConst.DIR_QUAKE_DATA_2, () => ended++);
  const [still, , first, , , last] = shake(6);
  expect([still, last, ended]).toEqual([{ x: 0, y: 0 }, { x: 0, y: 0 }, 1]);
  expect(first.x).toBeGreaterThanOrEqual(9.6);
  expect(first.x).toBeLessThanOrEqual(12);
  QuakeUtil.dirquake(layer, 0);
  const [there, back] = shake(2);
  expect([there.x > 3, back.x < -3]).toEqual([true, true]);
});

test('shakes that follow each other never move an object away', () => {
  for (let i = 0; i < 20; i++) {
    if (i % 3) QuakeUtil.quake(layer, QuakeConst.QUAKE_DATA_2, () => ended++);
    else QuakeUtil.dirquake(layer, 1, null, () => ended++);
    shake(4);
  }
  shake(40);
  // Four frames are too few for a shake to end, so each is replaced by the next, and `ended`
  // counts just the last one.
  expect([layer.x, layer.y, ended]).toEqual([100, 50, 1]);
});
