/*
 * Follows one player through the trial, a hire for an item, a failed and a successful hire for
 * gold, and an offer without a gold price. Each stage builds on the days, items and gold left by
 * the one before, so their order can't be changed.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { RechargeView } from '#pay/recharge/RechargeView';
import { RoleManager } from '#player/role/RoleManager';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import { MainCityManager } from '../city/MainCityManager';
import { BuildVipQueueCountView } from './BuildVipQueueCountView';
import { BuildVipQueueItem } from './BuildVipQueueItem';

test('builders come free once, then for an item or for gold, and stay for as long as the window said', async () => {
  const game = await enterWorld();
  await game.run(2000);
  const city = MainCityManager.getInstance();
  const open = async () => {
    GameDispatcher.send(EventName.OPEN_BUILD_QUEUE_VIEW);
    await game.run(300);
  };
  const outcome = async () => {
    await game.run(600);
    // Some time has passed since the hire, so the rest is slightly under a whole number of days
    // and is rounded.
    const days = Math.round((city.vipBuildQueueTime - game.server.now()) / TimeUtil.DAY_SECOND);
    const isOpen = game.find(BuildVipQueueCountView) !== null;
    return { queues: city.buildQueueCount, days, gold: RoleManager.selfPlayerVo.goldCoin, isOpen };
  };

  await open();
  await game.tap('免费');
  expect(await outcome()).toEqual({ queues: 2, days: 1, gold: 20_000, isOpen: false });

  await open();
  // The first offer names its item because the player owns one. The 600 belongs to the second
  // offer.
  expect(game.texts()).toEqual(expect.arrayContaining(['(鲁班令1/1)', '600', '第二建筑队列为你效力2天']));
  await game.tap(game.find(BuildVipQueueItem)!.gBtnUse);
  // The item adds 2 days to the 1 that is left, and no gold is spent.
  expect(await outcome()).toEqual({ queues: 2, days: 3, gold: 20_000, isOpen: false });

  // One less than the price, to test the limit itself.
  changePlayer(game.server, { goldCoin: 599 });
  await open();
  await game.tap('雇佣');
  await game.tap('确定');
  expect(await outcome()).toEqual({ queues: 2, days: 3, gold: 599, isOpen: true });
  // The player has too little gold, so the window in which gold is bought has opened.
  game.find(RechargeView)!.close();
  await game.run(300);
  changePlayer(game.server, { goldCoin: 600 });
  // The window is still open from the failed try, and `hire` checks the gold anew at the tap.
  await game.tap('雇佣');
  await game.tap('确定');
  // 3 + 7 = 10 days, and exactly 600 gold is enough.
  expect(await outcome()).toEqual({ queues: 2, days: 10, gold: 0, isOpen: false });

  // Without a price in gold, the items are named that the player lacks.
  city.buildQueueCountCfgArr[2].costMoneyArr = [];
  await open();
  expect(game.texts()).toContain('(鲁班令0/3)');
});
