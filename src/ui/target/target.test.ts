/*
 * Replaces the functions of `targetProgress` and checks what the entry shows after each
 * `onUpdateHandler`.
 */
import { expect, onTestFinished, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { UrlManager } from '#core/url/UrlManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { Effect } from '../effect/Effect';
import { TaskTargetEntryView } from './TaskTargetEntryView';
import { targetProgress } from './targetProgress';

/** A sword that shares its picture with other swords. The picture's name is in the sword's table row. */
const SWORD = 115101;

test('the entry shows the next award, glows when it can be claimed, and opens the targets', async () => {
  const game = new TestGame();
  await furnishGame(game);
  // All importers share this one object, so its functions are copied here and assigned back in
  // place when the test ends, even if an expectation fails.
  const before = { ...targetProgress };
  onTestFinished(() => void Object.assign(targetProgress, before));
  let opened = 0;
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_TASK_TARGET_PANEL, () => opened++);
  const entry = LayerManager.mainUILayer.addChild(new TaskTargetEntryView());
  const target = { taskCount: 10, awards: [{ tid: SWORD, count: 20 }] };
  targetProgress.num = () => 3;
  entry.onUpdateHandler(target);
  await game.run(100);
  // `num` gives 3 of 10, and `flag` still returns its default false, so there is no effect yet.
  expect([game.texts(), game.find(Effect)]).toEqual([['3/10', 'x20'], null]);
  expect(entry.gIcon.resName).toBe(UrlManager.getPropIconConfigUrl('equip_1_1'));
  await game.tap(entry);
  // Only `flag` changes. The count is still 3 of 10, so the glow doesn't depend on it.
  targetProgress.flag = () => true;
  entry.onUpdateHandler(target);
  expect([opened, game.find(Effect)?.parent]).toEqual([1, entry]);
  LayerManager.mainUILayer.removeChild(entry);
  LayerManager.mainUILayer.addChild(entry);
  // Leaving the stage removed the effect, and coming back without an update doesn't restore it.
  expect(game.find(Effect)).toBe(null);
});
