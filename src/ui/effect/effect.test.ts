/*
 * Runs effects and banners in a simulated game whose time moves on with `game.run`. The tests
 * watch three things: how many children the view has, how many objects the pools hold, and whether
 * the end callback was called. Each test starts with a new game, an empty container and four
 * effect rows.
 */
import { beforeEach, expect, test } from 'vitest';
import { MovieClip } from '#core/clip/MovieClip';
import { Container } from '#engine/display/Container';
import { ResourceManager } from '#engine/res/ResourceManager';
import { hitTest } from '#engine/touch/hitTest';
import { TestGame } from '#test/game/TestGame';
import { Effect } from './Effect';
import { EffectManager } from './EffectManager';
import { NoConfigEffect } from './NoConfigEffect';
import { SuccessEffect } from './SuccessEffect';
import { SuccessEffectType } from './SuccessEffectType';

const LOOP = 1;
const ONCE = 2;
const LIGHT = 5032;
const { SHENG_JI } = SuccessEffectType;

let game: TestGame;
let view: Container;
beforeEach(() => {
  game = new TestGame();
  view = game.engine.stage.addChild(new Container());
  // The row of `LOOP` gives no `loop`, so it relies on the default of 1 in `EffectConfigVo`. The
  // other three share one `src`, so loading any of them loads the files for all.
  EffectManager.getInstance().parseData({
    [LOOP]: { src: 'button/gleam' },
    [ONCE]: { src: 'upgrade/burst', loop: 0 },
    [LIGHT]: { src: 'upgrade/burst', loop: 0 },
    [SHENG_JI]: { src: 'upgrade/burst', loop: 0 },
  });
});

test('an effect that plays once is left out while its files are missing, unless it may wait', async () => {
  const ended: string[] = [];
  Effect.createEffect(ONCE).showEffect(0, 0, view, -1, () => ended.push('left out'));
  // The callback has already run here, without any game time passing. `splice(0)` also empties the
  // list, so that the later checks see only what the second effect adds.
  expect([ended.splice(0), view.numChildren, Effect.CACHE_POOL.length]).toEqual([['left out'], 0, 1]);
  const patient = Effect.createEffect(ONCE);
  patient.needPlay = true;
  patient.showEffect(0, 0, view, -1, () => ended.push('played'));
  await game.run(300);
  // After 300 ms the files are there but the animation is still playing, so the callback must not
  // have run yet.
  expect([patient.hasAsset, ended]).toEqual([true, []]);
  await game.run(1000);
  expect([ended, view.numChildren]).toEqual([['played'], 0]);
});

test('nobody waits for ever for an effect whose files never come', async () => {
  // The promise never settles, so neither success nor failure is ever reported. Only a limit on
  // the waiting time can end this effect.
  ResourceManager.getInstance().setFetch(() => new Promise(() => {}));
  let hasEnded = false;
  const light = Effect.createEffect(ONCE);
  light.needPlay = true;
  light.showEffect(0, 0, view, -1, () => (hasEnded = true));
  await game.run(5000);
  expect([hasEnded, view.numChildren]).toEqual([true, 0]);
});

test('a loop waits for its files, stays until it is reset, and comes back as new', async () => {
  const glow = Effect.createEffect(LOOP);
  glow.customScaleX = -1;
  glow.alpha = 0.5;
  glow.showEffect(60, 20, view);
  await game.run(3000);
  expect([glow.hasAsset, glow.x, glow.children[0].scaleX, view.width]).toEqual([true, 60, -1, 60]);
  glow.reset();
  // The second reset must do nothing. Otherwise the pool would hold the same effect twice and hand
  // it to two owners.
  glow.reset();
  expect([Effect.CACHE_POOL.length, glow.parent, glow.alpha]).toEqual([1, null, 1]);
  expect(Effect.createEffect(ONCE)).toBe(glow);
});

test('whoever ends an effect when it has played may take the next one at once', async () => {
  Effect.preLoadEffect(ONCE);
  await game.run(200);
  const first = Effect.createEffect(ONCE);
  let second: Effect | undefined;
  first.addEventListener(MovieClip.END, () => {
    // Both variables end up with the same pooled object, so without this check a further call of
    // the listener would reset the loop that has just begun.
    if (second) return;
    first.reset();
    second = Effect.createEffect(LOOP);
    second.showEffect(0, 0, view);
  });
  first.showEffect(0, 0, view);
  await game.run(1500);
  expect([second, second?.parent]).toEqual([first, view]);
});

test('an effect without configuration waits for its own group', async () => {
  await ResourceManager.getInstance().loadConfig('default.res.json', 'resource/');
  const { CACHE_POOL } = NoConfigEffect;
  NoConfigEffect.createEffect('miniGame_role_side', false).showEffect(0, 0, view);
  // The first effect plays once and its group isn't loaded, so it goes back to the pool at once.
  // The second one loops by default and waits.
  expect(CACHE_POOL.length).toBe(1);
  const dots = NoConfigEffect.createEffect('login_loadingPoint');
  dots.showEffect(0, 0, view);
  await game.until(() => dots.hasAsset);
  expect(dots.children[0].width).toBe(60);
});

test('one banner greets a success, however often it is announced at a time', async () => {
  Effect.preLoadEffect(ONCE);
  await game.run(200);
  const greet = () => SuccessEffect.showEffectOnlyOne('level', SHENG_JI, 320, 420, view);
  greet();
  // No time has passed since the first call, and 0 is less than 200 ms, so this call is ignored.
  greet();
  await game.run(100);
  // Four quarters of the light and the words, which came after 34 ms, make 5.
  expect(view.numChildren).toBe(5);
  await game.run(200);
  // Now 300 ms have passed, so the banner starts again with its existing effects instead of adding
  // five more.
  greet();
  await game.run(600);
  expect(view.numChildren).toBe(5);
  SuccessEffect.clearByKey('');
  SuccessEffect.clearByKey('level');
  // Clearing removes only the words. The four lights stay until they have played to their end.
  expect([view.numChildren, SuccessEffect.CACHE_POOL.length]).toEqual([4, 1]);
  await game.run(500);
  expect(view.numChildren).toBe(0);
  // A banner that is cleared early shows no words later.
  greet();
  SuccessEffect.clearByKey('level');
  await game.run(100);
  expect(view.numChildren).toBe(4);
});

test('the light around a button takes no taps, and an effect alone in its group does', async () => {
  const button = view.addChild(new Container());
  button.touchEnabled = button.touchArea = true;
  button.width = button.height = 10;
  const glow = Effect.createEffect(LOOP);
  glow.showEffect(300, 300, button);
  await game.run(300);
  const clip = glow.children[0].children[0];
  const middle = clip.toGlobal({ x: clip.width / 2, y: clip.height / 2 });
  const touched = () => hitTest(game.engine.stage, middle.x, middle.y);
  expect(touched()).not.toBe(button);
  // With no size of its own, the button is hit through the effect inside it, at the same point
  // that missed it before.
  button.width = button.height = 0;
  expect(touched()).toBe(button);
});
