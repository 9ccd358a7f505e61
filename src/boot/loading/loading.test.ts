/*
 * Drives the bar and the curtain through a furnished `TestGame`, letting time pass with
 * `game.run`. Both are single instances, so a test continues with the state that its earlier steps
 * left, and the order of the steps matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { page } from '../page/page';
import { LoadingSceneView } from './LoadingSceneView';
import { LoadingType } from './LoadingType';
import { LoadingView } from './LoadingView';

let game: TestGame;

beforeEach(async () => {
  game = new TestGame();
  await furnishGame(game);
});

test('the bar runs after what it is told, creeps on by itself, and never goes back', async () => {
  LoadingView.show(0.3, LoadingType.MUST, '读取 ');
  await game.run(8000);
  const { view } = LoadingView;
  const reached = view.showProgress;
  expect(reached).toBeGreaterThan(0.3);
  expect(game.texts()).toContain(`读取 ${Math.floor(100 * reached)}%`);
  // The goal would be 0.11, which is below the one reached, so the `progress` setter ignores it.
  LoadingView.show(0.1);
  await game.run(100);
  expect(view.showProgress).toBeGreaterThanOrEqual(reached);
  LoadingView.hide();
  LoadingView.show(0, LoadingType.FIGHT);
  // `show` sets only the goal, 1 for a fight. The bar itself moves in later frames, by 0.1 per
  // step of at least 40 ms.
  expect(view.showProgress).toBe(0);
  await game.run(1000);
  expect(view.showProgress).toBe(1);
});

test('the first pictures are waited for without a bar, on a plain page with that of the page', () => {
  // On a plain page `show` returns before it opens the view.
  LoadingView.show(80, LoadingType.PRELOAD);
  expect(LoadingView.isShow).toBe(false);
  page.gameAppType = GAME_APP_TYPE.APP;
  LoadingView.show(80, LoadingType.PRELOAD);
  expect([LoadingView.isShow, game.texts()]).toEqual([true, ['正在加载']]);
});

test('a scene is built behind the closed curtain, and one that never comes holds nobody up', async () => {
  const curtain = LoadingSceneView.getInstance();
  const heard: string[] = [];
  const bus = GameDispatcher.getInstance();
  for (const type of [LoadingSceneView.EVENT_OPEN_COMPLETE, LoadingSceneView.EVENT_READY_TO_CLOSE]) {
    bus.addEventListener(type, () => heard.push(type));
  }
  const both = [LoadingSceneView.EVENT_OPEN_COMPLETE, LoadingSceneView.EVENT_READY_TO_CLOSE];
  curtain.show();
  // The second call does nothing, since the curtain is on the stage already. Otherwise closing
  // would start again.
  curtain.show();
  await game.run(1000);
  expect([heard, curtain.isFinish]).toEqual([both.slice(0, 1), false]);
  curtain.setResIsLoadComplete();
  await game.run(1000);
  // `splice(0)` also empties the list, so that each part checks only its own signals.
  expect([heard.splice(0), curtain.isFinish]).toEqual([both, true]);

  // Here the scene is complete before the clouds have closed.
  curtain.show();
  curtain.setResIsLoadComplete();
  await game.run(2000);
  expect([heard.splice(0), curtain.isFinish]).toEqual([both, true]);

  // A battle comes in front of the scene, which then isn't completed.
  curtain.show();
  // The clouds are still closing, so this only marks the scene as ready. `covered` sends the first
  // signal after 430 ms and then lets them open.
  GameDispatcher.send(EventName.ENTER_FIGHT);
  await game.run(2000);
  expect([heard.splice(0), curtain.isFinish]).toEqual([both, true]);

  curtain.show();
  // Closing takes 430 ms, the longest wait 40,000 and opening 430 again, about 40,860 in all. Even
  // 2000 more for the pictures would fit.
  await game.run(45_000);
  expect([heard.splice(0), curtain.isFinish]).toEqual([both, true]);

  curtain.show();
  // `end` clears the timer before `covered` runs, so neither signal may follow.
  bus.dispatchEvent(new LumEvent(EnterGameEventName.CLEAR_GAME));
  expect(curtain.isFinish).toBe(true);
  await game.run(1000);
  expect(heard).toEqual([]);
});
