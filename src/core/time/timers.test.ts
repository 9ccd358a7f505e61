/*
 * Moves a clock by hand and checks when, how often and with what values the callbacks of `Timer`
 * and `FrameTimer` run. Callbacks push into the shared `heard`, which `callsIn` replaces for each
 * step and the other tests read as a whole. The first tests look at the half-second ticks of
 * `Timer`, the table in the middle puts both classes through the same rules, and the last test
 * removes callbacks by their owner.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { collectFaults } from '#test/faults';
import { GameManager } from '../state/GameManager';
import { FrameTimer } from './FrameTimer';
import { Timer } from './Timer';

let clock: Clock;
let heard: unknown[];
let faults: unknown[];
beforeEach(() => {
  // This comes before the clock is fetched. Otherwise `clock` could be an old instance that the
  // new timers don't listen to.
  forgetSingles();
  clock = Clock.getInstance();
  heard = [];
  faults = collectFaults();
});

/**
 * `heard` is read when the callback runs, so it still reaches the current list after `callsIn` has
 * put a new one in its place.
 */
const say = (what: unknown) => () => void heard.push(what);

/** How often the callback is called in each of these steps of the clock. */
function callsIn(...steps: number[]): number[] {
  return steps.map((elapsed) => {
    heard = [];
    clock.advance(elapsed);
    return heard.length;
  });
}

test('what one tick calls reads the same time of the server, in whichever frame its turn comes', () => {
  const game = GameManager.getInstance();
  game.serverDate = 1000;
  for (let i = 0; i < 8; i++) Timer.add(1, 1, {}, () => heard.push(game.clientTime));
  clock.advance(500);
  // The tick's calls are spread over frames. Those left for the frame at 600 ms still have to read
  // 1000.5, the time of their tick.
  expect(heard.length).toBeLessThan(8);
  clock.advance(100);
  expect([heard, game.clientTime]).toEqual([Array(8).fill(1000.5), 1000.6]);
});

test('a tick that comes late makes up for what was missed, but only once after the player was away', () => {
  Timer.add(2, 0, null, say('second'));
  expect(callsIn(500, 499, 1, 500, 500)).toEqual([0, 0, 1, 0, 1]);
  // The tick is 2,600 ms late. Two missed calls are made at once, and the next one is due soon.
  expect(callsIn(3600, 400, 500, 500, 500)).toEqual([2, 1, 1, 1, 0]);

  clock.pause();
  clock.advance(60_300);
  clock.resume();
  Timer.getInstance().onTimerResume();
  // Sixty calls would fit into the 60.3 seconds away, yet these five steps make only four.
  expect(callsIn(500, 500, 500, 500, 500)).toEqual([1, 1, 1, 0, 1]);
});

test('a countdown that begins in a tick keeps the pace of the ticks, however uneven the frames are', () => {
  let jitter = 0;
  clock.follow(() => clock.ran + jitter);
  Timer.add(1, 1, null, () => Timer.add(2, 0, null, say('second')));
  const calls: number[] = [];
  for (let tick = 0; tick < 8; tick++) {
    jitter = [20, 0, 5, 31][tick % 4];
    calls.push(...callsIn(500));
  }
  // The countdown begins in the first tick, 20 ms ahead. Counted from there, it would end at 1520,
  // but the third step only reaches 1505 and its call would be missed.
  expect(calls).toEqual([0, 0, 1, 0, 1, 0, 1, 0]);
});

const TIMERS = [
  { name: 'Timer', timer: Timer, step: Timer.DELAY, before: [false] },
  { name: 'FrameTimer', timer: FrameTimer as unknown as typeof Timer, step: 33, before: [] },
];

describe.each(TIMERS)('$name', ({ timer, step, before }) => {
  const steps = (count: number) => {
    for (let i = 0; i < count; i++) clock.advance(step);
  };

  test('calls so many times with the extra values, then the callback for the end', () => {
    const owner = { name: 'list' };
    const show = function (this: unknown, ...args: unknown[]) {
      heard.push([this, ...args]);
    };
    timer.add(2, 2, owner, show, show, 'cell', 7);
    steps(3);
    // `Timer` passes `false` before the extra values, `FrameTimer` passes nothing there. The
    // values themselves arrive as one list.
    expect(heard).toEqual([[owner, ...before, ['cell', 7]]]);
    steps(5);
    // Calls come in steps 2 and 4, and the callback for the end makes the third entry.
    expect(heard).toHaveLength(3);
  });

  test('a callback that registers itself again goes on; one that throws or removes others harms nobody else', () => {
    const first = say('first');
    const last = say('last');
    const retry = () => {
      heard.push('retry');
      timer.add(1, 1, 'login', retry);
    };
    timer.add(1, 0, 'a', first);
    timer.add(1, 1, 'login', retry);
    timer.add(1, 0, 'b', () => {
      timer.remove('a', first);
      timer.remove('c', last);
      throw new Error('broken');
    });
    timer.add(1, 0, 'c', last);
    timer.add(1, 0, 'd', last);
    steps(1);
    // The entry of "c" is removed during the step in which it is due, and must not run any more.
    // The one "last" is from "d".
    expect(heard).toEqual(['first', 'retry', 'last']);
    steps(2);
    // By registering again, "retry" has moved behind "d".
    expect(heard.slice(3)).toEqual(['last', 'retry', 'last', 'retry']);
    expect(faults).toHaveLength(3);
  });

  test('registering again begins anew, and each owner has an entry of its own', () => {
    const tell = say('called');
    timer.add(2, 0, 'a', tell);
    timer.add(2, 0, 'b', tell);
    steps(1);
    timer.add(2, 0, 'a', tell);
    steps(1);
    // Only "b" is called in the second step, since "a" counts from zero again.
    expect(heard).toHaveLength(1);
    timer.remove('b', tell);
    steps(1);
    expect(heard).toHaveLength(2);
  });
});

test('an owner alone takes all its frame callbacks back', () => {
  for (let cell = 0; cell < 4; cell++) FrameTimer.add(cell + 1, 1, 'list', say(cell));
  FrameTimer.add(4, 1, 'other', say('other'));
  clock.advance(33);
  clock.advance(33);
  // Cells 2 and 3 are still waiting here. The other owner's callback is due in the fourth frame
  // and has to survive.
  FrameTimer.remove('list');
  clock.advance(33);
  clock.advance(33);
  expect(heard).toEqual([0, 1, 'other']);
});
