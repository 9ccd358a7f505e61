/*
 * Drives tweens by hand and checks the exact values they reach, then checks the easing curves
 * directly. The clock, the fault list and `heard` are replaced before every test, so nothing
 * carries over. Tweens run on that clock or on a child of it, so they move only when a test calls
 * `advance`. Callbacks write to `heard` through `say`, which makes their order part of the result.
 */
import { beforeEach, expect, test } from 'vitest';
import { collectFaults } from '#test/faults';
import { Clock } from './Clock';
import { type EasingFamily, ease } from './ease';
import { stopTweens, tween } from './tween';

let faults: unknown[];
let clock: Clock;
let heard: unknown[];
beforeEach(() => {
  faults = collectFaults();
  heard = [];
  clock = new Clock();
});

function say(what: unknown): void {
  heard.push(what);
}

test('steps follow each other with the time left over, and begin with the values that they find', () => {
  const box = { x: 0, y: 5 };
  tween(box, { clock, onStep: () => say(box.x) })
    .to({ x: 10 }, 10)
    .call(say, null, 'there')
    .set({ x: 100 })
    .wait(10)
    .to({ x: 0, y: 15 }, 100);
  clock.advance(5);
  box.y = 7;
  // Of the 45 ms so far, the first step and the wait use 10 each, which leaves 25 of 100 for the
  // last step. It starts from x 100 and y 7, so it reaches 75 and 7 + 8 / 4 = 9. The 100 from
  // `set` isn't heard, because changes are announced only before a call and at the end of a frame.
  clock.advance(40);
  expect(heard).toEqual([5, 10, 'there', 75]);
  expect(box).toEqual({ x: 75, y: 9 });
  clock.advance(1000);
  expect(box).toEqual({ x: 0, y: 15 });
});

test('a loop with steps shorter than a frame does not drift, and one that takes no time does not hang', () => {
  const arrow = { x: 0, angle: 0 };
  tween(arrow, { clock, loop: true }).to({ x: 10 }, 10).to({ x: 0 }, 10).call(say, null, 'round');
  tween(arrow, { clock, loop: true }).to({ angle: 360 }, 1000);
  tween({}, { clock, loop: true }).call(say, null, 'idle');
  for (let i = 0; i < 10; i++) clock.advance(33);
  // 330 ms hold 16 rounds of 20 ms, and the 10 ms left over bring x back to 10.
  expect(heard.filter((what) => what === 'round')).toHaveLength(16);
  expect(heard.filter((what) => what === 'idle')).toHaveLength(10);
  expect(arrow.x).toBeCloseTo(10);
  clock.advance(1000 + 20);
  // After 1350 ms the second round is at 350 of 1000, and 0.35 * 360 = 126.
  expect(arrow.angle).toBeCloseTo(126);
});

test('a target is stopped on all clocks, also from inside a callback; a replacement stops what ran', () => {
  const fight = new Clock(clock);
  const unit = { x: 0, y: 0, alpha: 1 };
  tween(unit, { clock: fight }).to({ y: 100 }, 100);
  tween(unit, { clock })
    .to({ x: 10 }, 10)
    .call(() => stopTweens(unit))
    .call(say, null, 'never')
    .to({ x: 0 }, 10);
  clock.advance(50);
  clock.advance(50);
  expect([unit.x, unit.y, heard]).toEqual([10, 0, []]);

  tween(unit, { clock: fight }).to({ alpha: 0 }, 100);
  tween(unit, { clock, replace: true }).to({ x: 20 }, 10);
  clock.advance(50);
  expect([unit.x, unit.alpha]).toEqual([20, 1]);

  const bar = {
    set value(value: number) {
      // This stops the tween in the middle of its own write, when the end value arrives.
      if (value === 1) filling.stop();
    },
  };
  const filling = tween(bar, { clock }).to({ value: 1 }, 10);
  clock.advance(50);
  // Both calls are heard only if the stopped step didn't move the position on after `stop` had
  // reset it. Otherwise the first new step would be skipped.
  filling.call(say, null, 'first').call(say, null, 'second');
  clock.advance(50);
  expect(heard).toEqual(['first', 'second']);
});

test('single tweens are paused; a cleared clock ends its own, which can begin anew', () => {
  const box = { x: 0, y: 0 };
  const across = tween(box, { clock }).to({ x: 100 }, 100);
  tween(box, { clock }).to({ y: 100 }, 100);
  clock.advance(10);
  across.pause();
  clock.advance(10);
  across.resume();
  clock.advance(10);
  expect(box).toEqual({ x: 20, y: 30 });
  clock.clear();
  clock.advance(10);
  expect(box).toEqual({ x: 20, y: 30 });
  // Clearing has to mark the tween as inactive, or this step would be queued without registering
  // on the clock again.
  across.to({ x: 0 }, 20);
  clock.advance(10);
  expect(box.x).toBe(10);
});

test('a broken callback does not end the sequence; a target that vanishes or fails ends it at once', () => {
  const icon = { x: 0, destroyed: false };
  tween(icon, { clock })
    .call(() => {
      throw new Error('broken');
    })
    .to({ x: 10 }, 10)
    .call(() => {
      icon.destroyed = true;
    })
    .set({ x: 99 })
    .call(say, null, 'never');
  clock.advance(20);
  expect([icon.x, heard, faults.length]).toEqual([10, [], 1]);

  const failing = Object.defineProperty({ x: 0 }, 'x', {
    get: () => 0,
    set: () => {
      throw new Error('no x');
    },
  });
  tween(failing, { clock }).to({ x: 10 }, 100);
  clock.advance(10);
  // The failed write has stopped the tween, so this frame adds no third fault.
  clock.advance(10);
  expect(faults).toHaveLength(2);
});

test('every easing runs from 0 to 1, and its halves mirror each other', () => {
  const { linear, ...families } = ease;
  expect(linear(0.3)).toBe(0.3);
  for (const [name, { in: begin, out, inOut }] of Object.entries<EasingFamily>(families)) {
    for (const curve of [begin, out, inOut]) {
      expect(curve(0), name).toBeCloseTo(0);
      expect(curve(1), name).toBeCloseTo(1);
    }
    expect(out(0.3), name).toBeCloseTo(1 - begin(0.7));
    expect(inOut(0.5), name).toBeCloseTo(0.5);
  }
  // At 1 / 2.75 two parabolas of the bounce meet at height 1.
  expect([ease.quad.out(0.5), ease.circ.in(0.6), ease.bounce.out(1 / 2.75)].map((v) => +v.toFixed(3))).toEqual([
    0.75, 0.2, 1,
  ]);
  expect(ease.back.out(0.6)).toBeGreaterThan(1.05);
});
