/*
 * Opens the window through its jump, changes the player on the server while it is open, and checks
 * the texts of the rows.
 */
import { expect, test } from 'vitest';
import { HandlerType } from '#core/const/HandlerType';
import { jumpOf } from '#guide/functionOpen/jumps';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';

test('the rows say what is at risk, safe and lost, and follow the player', async () => {
  const game = await enterWorld();
  jumpOf(HandlerType.OPEN_STOREHOUSE)?.([]);
  await game.run(300);
  // Food falls below its limit of 48,000, so none is exposed and 900 counts as protected.
  changePlayer(game.server, { food: 900, plunderWood: 500 });
  await game.run(300);
  const shown = game.texts().join(' ');
  expect(shown).toContain('木材 未受保护 16万 受到保护 4万/4万 已被掠夺 500/8万');
  expect(shown).toContain('粮食 未受保护 0 受到保护 900/4.8万 已被掠夺 0/8万');
  // The lookahead makes sure that the copper row has no plundered part.
  expect(shown).toMatch(/铜钱 未受保护 48万 受到保护 2万\/2万(?! 已被掠夺)/);
});
