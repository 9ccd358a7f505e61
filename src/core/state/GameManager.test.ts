/*
 * Checks the flags that announce themselves and the estimate of the server's time. The tests put
 * the engine's clock forward by hand and feed in whole seconds as answers, so each expected time
 * can be worked out exactly.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { AppLife } from '#engine/time/AppLife';
import { Clock } from '#engine/time/Clock';
import { GameManager } from './GameManager';

let game: GameManager;
beforeEach(() => {
  forgetSingles();
  game = GameManager.getInstance();
});

test('a flag announces itself when it becomes true, on each login anew', () => {
  const heard: boolean[] = [];
  game.addEventListener(GameManager.GOT_PLAYER_DATA, () => heard.push(game.isGotPlayerData, game.isDecodedConfig));
  game.isGotPlayerData = true;
  game.isGotPlayerData = false;
  expect([heard, game.isGotPlayerData]).toEqual([[true, false], false]);
  game.isGotPlayerData = true;
  expect(heard).toHaveLength(4);
});

test('the server time goes on between answers and never runs backwards when one is late', () => {
  const clock = Clock.getInstance();
  expect([game.clientTime, game.serverSec]).toEqual([0, 0]);
  const times: number[] = [];
  // The server's clock starts at 1,000.9 seconds. It answers every two seconds, each time with another delay in
  // milliseconds.
  for (const delay of [300, 50, 4000, 100]) {
    clock.advance(2000);
    game.serverDate = Math.floor(1000.9 + (clock.now - delay) / 1000);
    times.push(game.serverSec);
    clock.advance(1500);
    times.push(game.serverSec);
  }
  // The third answer is 4 seconds late and says 1005, but `lead` falls by only 1 ms, so the time
  // is still 1009.
  expect(times).toEqual([1002, 1003, 1006, 1007, 1009, 1010, 1013, 1014]);
  // This is more than 10 seconds behind, so it is taken as it is.
  game.serverDate = 500;
  expect(game.clientTime).toBe(500);
});

test("a phone whose clock was put forward while the player was away doesn't put the server's time forward", () => {
  const clock = Clock.getInstance();
  const life = AppLife.getInstance();
  game.serverDate = 1000;
  life.inBackground = true;
  clock.advance(60_000);
  clock.now += 5000;
  life.inBackground = false;
  // The first answer came while the app was asleep, so its time is old.
  const times = [1002, 1061].map((time) => {
    game.serverDate = time;
    return game.serverSec;
  });
  // The first answer alone can't lower the old `lead`, so the 5 extra seconds remain: 1065. The
  // second completes the pair, and the larger of the two new leads gives 1061.
  expect(times).toEqual([1065, 1061]);
});
