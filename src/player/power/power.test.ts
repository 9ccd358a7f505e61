/*
 * Runs the power breakdown and the tip for a rise inside a started game, driven by bus events,
 * taps and game time. The first test changes the player on the server side and taps rows, the
 * second sends two rises and counts the end events.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { changePlayer } from '#sandbox/game/player';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { FightingPowerPanel } from './FightingPowerPanel';
import { FightingPowerTips } from './FightingPowerTips';

test('the breakdown follows the player, and stays for a source that is closed', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_FIGHTING_POWER_PANEL);
  await game.run(300);
  changePlayer(game.server, { petFight: 4321 });
  await game.run(100);
  expect(game.texts()).toContain('4321');
  // The point is given in the row's own coordinates and converted, so the tap hits wherever the
  // row lies.
  const tapRow = (i: number) => {
    const row = (game.find(FightingPowerPanel) as FightingPowerPanel).gSources.children[i];
    return game.tap(row.toGlobal({ x: 456, y: 37 }));
  };
  await tapRow(5);
  expect(game.find(FightingPowerPanel)).not.toBeNull();
  await tapRow(1);
  expect([game.find(FightingPowerPanel), game.texts().includes('方案1')]).toEqual([null, true]);
});

test('a second rise restarts the one tip, which ends once', async () => {
  const game = await enterWorld();
  const ends = intercept(EventName.FIGHTING_POWER_ANIMATION_COMPLETED);
  // The second rise comes 1400 ms after the first. After 2500 ms in all, the tip must still be
  // there and no end may have been sent.
  for (const wait of [1400, 1100]) {
    GameDispatcher.send(EventName.OPEN_FIGHTING_POWER_TIPS, { fValue: 50, fType: 1 });
    await game.run(wait);
  }
  expect([ends.length, game.find(FightingPowerTips) !== null]).toEqual([0, true]);
  await game.until(() => !game.find(FightingPowerTips));
  expect(ends).toHaveLength(1);
});
