/*
 * Moves clocks by hand with `advance`, so that each test chooses the length of its frames and
 * compares what was called, in which order and at what time. Callbacks write to `heard`, and
 * errors that they throw end up in `faults` instead of stopping the test. Both lists are new for
 * each test, and replaced globals and timers are put back afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { collectFaults } from '#test/faults';
import { forgetSingles } from '../base/single';
import { AppLife } from './AppLife';
import { Clock } from './Clock';

let faults: unknown[];
let heard: unknown[];
beforeEach(() => {
  faults = collectFaults();
  heard = [];
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * As a timer callback this records the argument given with the timer, and as a frame callback the
 * length of the step.
 */
function say(what: unknown): void {
  heard.push(what);
}

test('time-outs fire in the order of their moments, and one that is cleared or throws stops no other', () => {
  const clock = new Clock();
  clock.setTimeout(say, null, 30, 'late');
  const cleared = clock.setTimeout(say, null, 20, 'cleared');
  clock.setTimeout(
    () => {
      clock.clearTimeout(cleared);
      throw new Error('broken');
    },
    null,
    10,
  );
  clock.setTimeout(say, null, Number.NaN, 'at once');
  clock.advance(29);
  expect(heard).toEqual(['at once']);
  // A timer is due when the clock reaches its moment exactly: 29 + 1 is enough for 30.
  clock.advance(1);
  expect(heard).toEqual(['at once', 'late']);
  expect(faults).toHaveLength(1);
  expect(cleared).not.toBe(0);
});

test('a chain of time-outs keeps its pace, and one that sets itself at once still lets the frame end', () => {
  const clock = new Clock();
  // The limit of three keeps the test from hanging if a frame did run time-outs that were set
  // within it.
  const again = () => {
    say('poll');
    if (heard.length < 3) clock.setTimeout(again, null, 0);
  };
  clock.setTimeout(again, null, 0);
  clock.advance(33);
  expect(heard).toEqual(['poll']);
  clock.clear();

  const link = () => {
    say(clock.ran);
    clock.setTimeout(link, null, 100);
  };
  heard = [];
  // The clock stands at 33, so the first link is due at 100.
  clock.setTimeout(link, null, 67);
  for (let i = 0; i < 10; i++) clock.advance(40);
  // The frames end at 113, 233, 313 and 433, but `ran` shows the due time during a callback.
  // Measured from the frame ends, the delays would add up and the fourth call would be missing.
  expect(heard).toEqual([100, 200, 300, 400]);
});

test('an interval keeps its beat, skips what it missed and ends inside its own callback', () => {
  const clock = new Clock();
  const handle = clock.setInterval(
    () => {
      say(clock.now);
      if (heard.length === 4) clock.clearTimeout(handle);
    },
    null,
    500,
  );
  for (const elapsed of [400, 200, 400, 2600, 300, 500, 500]) clock.advance(elapsed);
  // The frames end at 400, 600, 1000, 3600, 3900, 4400 and 4900. The call at 3600 was due at 1500,
  // and the beats up to 3500 are dropped, so the next is due at 4000. The timer is back in the
  // list before its callback runs, so clearing it there works.
  expect(heard).toEqual([600, 1000, 3600, 4400]);
});

test('while a clock is paused only its reading goes on', () => {
  const clock = new Clock();
  clock.setTimeout(say, null, 100, 'time-out');
  clock.addFrame(say);
  clock.pause();
  clock.advance(900_000);
  expect([clock.now, clock.ran, heard.length]).toEqual([900_000, 0, 0]);
  clock.resume();
  clock.advance(99);
  clock.advance(1);
  // Timers run before frame callbacks, so the time-out at 100 comes before the step of 1.
  expect(heard).toEqual([99, 'time-out', 1]);
});

test('frame callbacks may come, go and throw while they run', () => {
  const clock = new Clock();
  const gone = () => say('gone');
  clock.addFrame(() => {
    clock.removeFrame(gone);
    // The second frame adds the same function and owner again, which has no effect, so 20 is heard
    // once.
    clock.addFrame(say, 'owner');
    throw new Error('broken');
  });
  clock.addFrame(gone);
  clock.advance(10);
  expect(heard).toEqual([]);
  clock.advance(20);
  expect(heard).toEqual([20]);
  expect(faults).toHaveLength(2);
});

test('a second clock follows its own rate, pause and clearing, and its reading can be set', () => {
  const engine = new Clock();
  engine.advance(5000);
  const fight = new Clock(engine);
  const server = new Clock(engine);
  server.now = 1_700_000_000_000;
  fight.rate = 3;
  engine.setTimeout(say, null, 200, 'engine');
  fight.setTimeout(say, null, 300, 'fight');
  fight.addFrame(say);
  engine.advance(100);
  fight.pause();
  engine.advance(50);
  fight.resume();
  fight.clear();
  engine.advance(50);
  // At rate 3, the step of 100 becomes 300 for the fight, which makes its time-out due. Its last
  // 50 add 150 to `ran`, but nothing is heard, since `clear` removed the frame callback.
  expect(heard).toEqual(['fight', 300, 'engine']);
  expect([engine.now, fight.ran, server.now]).toEqual([5200, 450, 1_700_000_000_200]);
});

test('the reading counts the time that a phone slept, but no setting of its date while it is in use', () => {
  let counter = 1000;
  let date = 50_000;
  vi.spyOn(performance, 'now').mockImplementation(() => counter);
  vi.spyOn(Date, 'now').mockImplementation(() => date);
  const life = new AppLife();
  const clock = new Clock();
  clock.follow(life.time);
  const pass = (counted: number, dated: number) => {
    counter += counted;
    date += dated;
  };
  pass(100, 3_600_100);
  life.addEventListener(AppLife.FOREGROUND, () => say(clock.now));
  life.inBackground = true;
  pass(500, 900_500);
  life.inBackground = false;
  // The hour by which the date jumps in the foreground is ignored. The result is 100 + 500 counted
  // milliseconds plus the 900,000 by which the date ran ahead in the background.
  expect(heard).toEqual([900_600]);
});

test('a heartbeat goes on while nobody sees the page, which gets no frames then', () => {
  // The shared clock must be new, and the timers and `document` replaced, before `watchPage` uses
  // them.
  forgetSingles();
  vi.useFakeTimers();
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', page);
  const show = (shown: boolean) => {
    page.hidden = !shown;
    page.dispatchEvent(new Event('visibilitychange'));
    vi.advanceTimersByTime(4000);
  };
  new AppLife().watchPage();
  Clock.getInstance().setInterval(say, null, 2000, 'heartbeat');
  show(false);
  show(true);
  // Four pulses of 1000 while hidden give two beats. Once the page is shown the pulse stops, and
  // no frames move the clock here.
  expect(heard).toEqual(['heartbeat', 'heartbeat']);
});
