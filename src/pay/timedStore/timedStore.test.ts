/*
 * Buys packs on the store page and checks the order of the list and the purchase counts.
 */
import { expect, test } from 'vitest';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { LimitedTimeStoreManager } from './LimitedTimeStoreManager';

test('a limited pack that sells out is last when the page opens again; one without a limit is sold again and again', async () => {
  const game = await enterWorld();
  takePayments(game);
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.LIMIT_TIME_STORE);
  const buy = async (price: string) => {
    await game.run(800);
    await game.tap(price);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the pack');
    await game.run(500);
    await game.tap('点击任意处继续');
  };
  // Gives whichever of the two packs comes first in the texts, which tells how the page is sorted.
  const first = () => game.texts().find((text) => /^(军需速运|营造加急)包$/.test(text));
  await buy('6元');
  await game.run(300);
  // The pack is sold out but keeps its place while the page stays open. It moves only after a
  // visit to another tab.
  expect(first()).toBe('军需速运包');
  await game.tap('限时招募');
  await game.run(800);
  await game.tap('限时商店');
  await game.run(800);
  expect(first()).toBe('营造加急包');
  await buy('12元');
  await buy('12元');
  const packs = LimitedTimeStoreManager.getInstance().StoreItemList;
  // Pack 5 was bought twice and stays in place, as it has no limit. Pack 1 is sold out after one
  // purchase and comes last.
  expect(packs.map(({ index, buyTimes }) => [index, buyTimes])).toEqual([
    [2, 0],
    [3, 0],
    [4, 0],
    [5, 2],
    [6, 0],
    [7, 0],
    [8, 0],
    [1, 1],
  ]);
});
