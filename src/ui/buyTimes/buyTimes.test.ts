/*
 * Checks the price of an offer of attempts, first on `ComBuyTimesVo` alone and then through the
 * panel in a running game. The second test lets three offers follow each other in one game, and
 * the list of intercepted events proves at the end which of them led to an order.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameSocket } from '#core/wire/GameSocket';
import { C_HERO_LIST } from '#hero/own/messages';
import { RoleManager } from '#player/role/RoleManager';
import { changePlayer } from '#sandbox/game/player';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { ComBuyTimesPanel } from './ComBuyTimesPanel';
import { ComBuyTimesType, ComBuyTimesVo } from './ComBuyTimesVo';

// With a step, attempts 3 to 5 cost 40 + 50 + 60 = 150. A list repeats its last entry: 1 + 10 +
// 100 + 100 + 100 = 311.
test.each([
  [{ price: 20, addPrice: 10, curBuyCount: 2 }, 3, 150],
  [{ priceList: [1, 10, 100] }, 5, 311],
  [{ priceList: [1, 10], curBuyCount: 3 }, 2, 20],
])('the offer %o asks for %i attempts %i', (offer, count, price) => {
  expect(Object.assign(new ComBuyTimesVo(), offer).getCurPrice(count)).toBe(price);
});

test('a purchase costs what is shown, is confirmed once it is paid, and needs the gold', async () => {
  const game = await enterWorld();
  // This command stands for the one that a feature would send.
  const order = () => GameSocket.getInstance().request(C_HERO_LIST);
  GameDispatcher.getInstance().addEventListener(EventName.TO_SEND_COM_BUY_TIME, order, null, false, 200);
  const heard = intercept(EventName.TO_SEND_COM_BUY_TIME, EventName.OPEN_RECHARGE_VIEW);
  const offer = async (type: number, price: number) => {
    ComBuyTimesPanel.show({ type, price, addPrice: 10, maxBuyCount: 3 });
    await game.run(300);
    await game.tap('最大');
  };
  // The largest count is 3, so the total is 21 + 31 + 41 = 93.
  await offer(ComBuyTimesType.SELF_BOSS, 21);
  expect(game.texts()).toContain('93');
  await game.tap('购买');
  expect(game.texts()).not.toContain('购买成功');
  // The success text appears only after the gold has fallen by the price, not right after the tap.
  changePlayer(game.server, { goldCoin: RoleManager.selfPlayerVo.goldCoin - 93 });
  await game.until(() => game.texts().includes('购买成功'));

  // The largest count is 1 here, although `maxBuyCount` is 3.
  await offer(ComBuyTimesType.WORLDGOAL_BOSS, 21);
  expect(game.texts()).toContain('21');
  await game.tap('购买');

  await offer(ComBuyTimesType.CAMP_BATTLE, 1_000_000);
  await game.tap('购买');
  await game.run(300);
  await game.tap('确定');
  // The recharge event has no data, so a word takes its place. The third offer must not add an
  // order.
  expect(heard.map(([, data]) => data ?? 'recharge')).toEqual([
    { type: ComBuyTimesType.SELF_BOSS, times: 3 },
    { type: ComBuyTimesType.WORLDGOAL_BOSS, times: 1 },
    'recharge',
  ]);
});
