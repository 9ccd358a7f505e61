import { expect, test } from 'vitest';
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { LimitedTimeStoreManager } from './LimitedTimeStoreManager';

test('a limited pack sells out and moves to the end, one without a limit is sold again and again', async () => {
  const game = await enterWorld();
  takePayments(game);
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.LIMIT_TIME_STORE);
  for (const price of ['6元', '12元', '12元']) {
    await game.run(800);
    await game.tap(price);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the pack');
    await game.run(500);
    await game.tap('点击任意处继续');
  }
  const packs = LimitedTimeStoreManager.getInstance().StoreItemList;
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
