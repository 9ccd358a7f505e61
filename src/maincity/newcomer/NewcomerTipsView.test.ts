/*
 * Checks that the newcomer window shows its texts while time is left, closes when it runs out, and
 * doesn't stay open afterwards.
 */
import { expect, test } from 'vitest';
import { SceneManager } from '#core/app/SceneManager';
import { GameManager } from '#core/state/GameManager';
import { RoleManager } from '#player/role/RoleManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { NewcomerTipsView } from './NewcomerTipsView';

test('the window lists the bonuses while they last, and not a moment longer', async () => {
  const game = new TestGame();
  await furnishGame(game);
  GameManager.getInstance().serverDate = 1_700_000_000;
  const scenes = SceneManager.getInstance();
  scenes.parseData({ 1: { value: 1550, desc: '<b>损失</b>减少' } });
  // Moves the role's creation time so that 2.5 seconds are left, which the window shows as
  // 00:00:02.
  RoleManager.selfPlayerVo.createRoleTime += 2.5 - scenes.leftBuffTime;
  const view = new NewcomerTipsView();
  view.open();
  await game.run(100);
  expect(game.texts()).toEqual(expect.arrayContaining(['增益剩余：00:00:02', '损失减少', '15%']));
  await game.run(4000);
  expect(view.isPop).toBe(false);
  // With no time left, open() closes the window before it returns, so no game time has to pass
  // here.
  view.open();
  expect([view.isPop, view.stage]).toEqual([false, null]);
});
