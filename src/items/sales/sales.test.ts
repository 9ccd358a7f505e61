/*
 * Sells part of a stack through the real windows, from the bag to the notice of payment.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { BagViewTab } from '../bag/BagViewTab';

test('a player sells five of his bamboo slips and sees beforehand what he gets', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_BAG_VIEW, BagViewTab.OTHER);
  await game.run(300);
  await game.tap('x22');
  await game.run(300);
  await game.tap('出售');
  // The whole stack is offered first: 22 pieces at 30 and 2 each make 660 and 44.
  expect(game.texts()).toEqual(expect.arrayContaining(['残破竹简', 'x660', 'x44']));
  await game.type('5');
  // 5 × 30 = 150 and 5 × 2 = 10.
  expect(game.texts()).toEqual(expect.arrayContaining(['x150', 'x10']));
  await game.tap('出售');
  await game.until(() => game.texts().includes('点击任意处继续'), 'what was paid');
  // 22 − 5 = 17 pieces are left.
  expect(game.texts()).toEqual(expect.arrayContaining(['x17', 'x150', 'x10']));
});
