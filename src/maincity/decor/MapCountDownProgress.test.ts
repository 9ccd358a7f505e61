/*
 * Runs a pooled bar through a two-second countdown on the server's clock, then puts it on the
 * stage a second time.
 */
import { expect, test, vi } from 'vitest';
import { GameManager } from '#core/state/GameManager';
import { enterWorld } from '#test/game/startClient';
import { MapCountDownProgress } from './MapCountDownProgress';

test('the bar drains, says so once and leaves; one that is shown too late says nothing', async () => {
  const game = await enterWorld();
  const now = GameManager.getInstance().serverSec;
  const bar = MapCountDownProgress.getItem();
  const ended = vi.fn();
  bar.addEventListener(MapCountDownProgress.COUNT_DOWN_END, ended);
  bar.setTime(now, now + 2);
  game.engine.stage.addChild(bar);
  expect(bar.gLblTime.text).toBe('00:00:02');
  await game.run(3500);
  expect([bar.parent, bar.gLblTime.text]).toEqual([null, '0']);
  // The end is past by now, so `active` draws '0' and starts no timer, and the listener isn't
  // called again.
  game.engine.stage.addChild(bar);
  await game.run(1500);
  expect(ended).toHaveBeenCalledOnce();
});
