/*
 * Checks which ways to get food are offered, first with the managers alone and then in a running
 * game. The first test changes the shop's limits and counts and looks at the resulting list. The
 * second taps through the window as a player would.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PropShopType } from '#core/const/PropShopType';
import { forgetSingles } from '#engine/base/single';
import { M_SHOP_PANEL, PropShopInfoMsgVo } from '#pay/shop/messages';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { make } from '#sandbox/game/records';
import { enterWorld } from '#test/game/startClient';
import { ResourceGetConst } from './ResourceGetConst';
import { ResourceGetManager } from './ResourceGetManager';

const { TYPE_FOOD, GET_TYPE_BAG_USE, GET_TYPE_SHOP_BUY } = ResourceGetConst;

test('what the player doesn’t have can be bought until a day’s and a week’s limit are reached', () => {
  forgetSingles();
  const shop = PropShopManager.getInstance();
  const ways = ResourceGetManager.getInstance();
  const item = { type: TYPE_FOOD, param: 7 };
  ways.parseConfigData({
    2: { ...item, getType: GET_TYPE_SHOP_BUY },
    1: { ...item, getType: GET_TYPE_BAG_USE },
  });
  // Takes the day's limit and purchases, then the week's. The bag is empty, so the way that uses
  // the item is left out, and a single entry means that it can be bought.
  const isSold = (...[day_count, dayCount, week_count, weekCount]: number[]) => {
    const type = PropShopType.PROP;
    shop.parseConfigData({ 1: { type, item_data: 7, name: '', pay_type: 2, price: 1, day_count, week_count } });
    const list = [make(PropShopInfoMsgVo, { id: 1, dayCount, weekCount })];
    shop.takeCounts(make(M_SHOP_PANEL, { pageType: type, list }));
    return ways.getResourceGetListByType(TYPE_FOOD).length === 1;
  };
  // This has to come before the first `isSold`, while the shop has neither goods nor counts.
  expect(ways.getResourceGetListByType(TYPE_FOOD)).toEqual([]);
  // One limit with room is enough: 4 of 5 today sells, and so does 5 of 5 today with 8 of 9 this
  // week. At 5 of 5 and 9 of 9 nothing is left.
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
  // The first tap opens the item's tips; the second, below, uses all 120.
  await game.tap('使用');
  await game.run(300);
  expect(game.texts()).toContain('使用数量：120/120');
  await game.tap('使用');
  await game.until(() => game.texts().includes('点击任意处继续'), 'the food');
  await game.run(1000);
  await game.tap('点击任意处继续');
  expect(game.texts()).not.toContain('x120');
  // The client must ask for the shop's data by itself: the player hasn't opened the shop.
  expect(game.texts()).toContain('前往购买');

  await game.tap('铜钱');
  expect(game.texts()).toContain('一串铜钱');
  // Null stands for no resource, so the window goes from copper to its first tab, wood.
  GameDispatcher.send(EventName.OPEN_RESOURCE_GET_PANEL, null);
  await game.run();
  expect(game.texts()).toContain('一船木材');
});
