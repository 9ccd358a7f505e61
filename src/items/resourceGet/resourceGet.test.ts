import { expect, onTestFinished, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { forgetSingles } from '#engine/base/single';
import { enterWorld } from '#test/game/startClient';
import { ResourceGetConst } from './ResourceGetConst';
import { ResourceGetManager } from './ResourceGetManager';
import { resourceGetQuestions } from './resourceGetQuestions';

const { TYPE_FOOD, GET_TYPE_BAG_USE, GET_TYPE_SHOP_BUY } = ResourceGetConst;

test('what the player doesn’t have can be bought until a day’s and a week’s limit are reached', () => {
  forgetSingles();
  const { purchasesOf } = resourceGetQuestions;
  onTestFinished(() => void Object.assign(resourceGetQuestions, { purchasesOf }));
  const ways = ResourceGetManager.getInstance();
  const item = { type: TYPE_FOOD, param: 7 };
  ways.parseConfigData({
    2: { ...item, getType: GET_TYPE_SHOP_BUY },
    1: { ...item, getType: GET_TYPE_BAG_USE },
  });
  const isSold = (...[propDayLimitCount, hasBuyDayCount, propWeekLimitCount, hasBuyWeekCount]: number[]) => {
    resourceGetQuestions.purchasesOf = () => ({
      propDayLimitCount,
      hasBuyDayCount,
      propWeekLimitCount,
      hasBuyWeekCount,
    });
    return ways.getResourceGetListByType(TYPE_FOOD).length === 1;
  };
  expect(ways.getResourceGetListByType(TYPE_FOOD)).toEqual([]);
  expect([isSold(5, 4, 0, 4), isSold(5, 5, 9, 8), isSold(5, 5, 9, 9), isSold(0, 0, 0, 0)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(ways.autoUseList).toEqual([7]);
});

test('who is short of food uses what he has, and goes on to where there is more', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_RESOURCE_GET_PANEL, TYPE_FOOD);
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['x999', '一袋粮食', 'x120', '祭坛祈福', '世界采集']));
  await game.tap('使用');
  await game.run(300);
  expect(game.texts()).toContain('使用数量：120/120');
  await game.tap('使用');
  await game.until(() => game.texts().includes('点击任意处继续'), 'the food');
  await game.run(1000);
  await game.tap('点击任意处继续');
  expect(game.texts()).not.toContain('x120');

  await game.tap('铜钱');
  expect(game.texts()).toContain('一串铜钱');
  GameDispatcher.send(EventName.OPEN_RESOURCE_GET_PANEL, null);
  await game.run();
  expect(game.texts()).toContain('一船木材');
});
