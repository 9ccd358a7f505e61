/*
 * Opens the help centre in a running game with a known id, an unknown id and no id, and reads the
 * texts on the screen.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';

test('a help button shows its article, and the way back leads to the titles of its section', async () => {
  const game = await enterWorld();
  const open = async (id?: number) => {
    GameDispatcher.send(EventName.OPEN_HELP_CENTER, id);
    await game.run(300);
  };
  await open(3104);
  await game.tap('返回');
  await game.run(100);
  await game.tap('兵营与城墙');
  expect(game.texts().join()).toContain('布置守将');
  // The unknown id must cause exactly one fault. `splice(0)` also empties the list of faults.
  await open(999);
  expect([game.texts().includes('暂无相关说明'), game.faults.splice(0).length]).toEqual([true, 1]);
  await open();
  expect(game.texts()).toContain('武将升星');
});
