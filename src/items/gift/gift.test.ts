/*
 * Plays the choice of a reward through in a started game, once refused and once granted. Each
 * round also confirms without a choice first, which must leave the bag unchanged.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { BagManager } from '../bag/BagManager';
import { GiftSelectPanel } from './GiftSelectPanel';

const CHEST = 110056;
const WOOD_CART = 113005;

test('a player gets the reward that he chose for each chest, and keeps the window when he is refused', async () => {
  const game = await enterWorld();
  const bag = BagManager.getInstance();
  const counts = () => [CHEST, WOOD_CART].map((tid) => bag.getPropCountByTid(tid));
  const [chests, carts] = counts();
  const take = async (num: number) => {
    GameDispatcher.send(EventName.OPEN_GIFT_SELECT_PANEL, { tid: CHEST, num });
    await game.run(300);
    await game.tap('领取');
    expect(counts()).toEqual([chests, carts]);
    await game.tap('木材');
    await game.tap('领取');
    await game.run(300);
  };

  // One chest more than the player holds is refused: the counts stay and the window remains open.
  await take(chests + 1);
  expect([counts(), game.find(GiftSelectPanel) !== null]).toEqual([[chests, carts], true]);
  // The first counts still serve as the baseline, since the refused round changed nothing. Two
  // chests become two carts.
  await take(2);
  expect([counts(), game.find(GiftSelectPanel)]).toEqual([[chests - 2, carts + 2], null]);
});
