/*
 * Checks that DayController reports a day that changed during a lost connection.
 */
import { expect, test } from 'vitest';
import { DAY } from '#sandbox/game/time';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { EventName } from '../bus/EventName';

test('a day that began while the connection was lost is told once the player is back', async () => {
  const game = await enterWorld();
  const heard = intercept(EventName.NEW_DAY);
  await game.run(1500);
  expect(heard).toEqual([]);
  game.server.drop();
  game.server.skip(DAY);
  await game.run(10_000);
  // `awaitMidnight` stores the new day before sending, so later checks that day stay silent.
  expect(heard).toHaveLength(1);
});
