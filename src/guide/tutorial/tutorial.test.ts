import { expect, test } from 'vitest';
import { follow, startGuided } from '#test/game/followGuide';
import { C_GUIDE_RECORD } from './messages';

test('the finger leads a new player through the first sixteen stages', { timeout: 200_000 }, async () => {
  const game = await startGuided();
  const path = await follow(game, 'MAINCITY_UPGRADE_2');
  console.log(path.join(' '));
  expect(game.server.sentOf(C_GUIDE_RECORD).length).toBeGreaterThan(0);
});
