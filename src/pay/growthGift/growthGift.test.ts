/*
 * Plays the pack page against the sandbox server. One test buys packs through the page, the other
 * sends the server's messages directly. Both read the result from the manager's list through
 * `listed`.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { productId } from '#sandbox/game/recharge/payments';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { rechargeType } from '../recharge/rechargeType';
import { GrowSelectManager } from './GrowSelectManager';
import { GrowSeletViewItem } from './GrowSelectPanel';
import { M_ACT_GROW_GIFT_DELETE, M_ACT_GROWUP_GIFT_LIST } from './messages';

/**
 * Keeps the manager's order, so the tests check the sorting too.
 */
const listed = () =>
  GrowSelectManager.getInstance()
    .getAllShowList()
    .map(({ index }) => index);

test('a pack that is bought out makes room for the next, which nobody can order before', async () => {
  const game = await enterWorld();
  const { player, world } = game.server;
  takePayments(game);
  const order = (id: number) => world.till?.order(`${player.id}`, productId(rechargeType.GROW_SELECT, id));
  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.GROW_SELECT);
  await game.run(1000);
  // Pack 102 comes two purchases later, so the till refuses it now.
  expect(order(102)).toBeNull();
  // Each round buys the pack on show; its successor must then head the list: 101 first, then 102.
  for (const next of [101, 102]) {
    await game.tap(game.find(GrowSeletViewItem)!.gBtnBuy);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the goods');
    await game.run(500);
    await game.tap('点击任意处继续');
    await game.run(600);
    expect(listed()[0]).toBe(next);
  }
  expect(game.texts()).toContain('崭露头角礼包');
  expect(order(101)).toBeNull();
});

test('only what is shown and has not ended is listed, and neighbours are removed together', async () => {
  const game = await enterWorld();
  const { server } = game;
  const pack = (index: number, values = {}) => ({ index, isShow: 1, maxCount: 1, type: 7, ...values });
  // Ten seconds ahead in the server's time, so the run of 12 seconds below passes it.
  const soon = server.now() + 10;
  server.send(M_ACT_GROWUP_GIFT_LIST, {
    growSelectList: [
      pack(5),
      pack(3, { effecttiveTime: soon }),
      pack(2),
      pack(1, { count: 1 }),
      pack(4, { isShow: 0 }),
    ],
  });
  await game.run(100);
  expect(listed()).toEqual([1, 2, 3, 5]);
  // Pack 1 comes first in the list but has been bought 1 time of 1, so pack 2 is the one to buy.
  expect(GrowSelectManager.getInstance().getCanBuyVoByType(7)?.index).toBe(2);
  server.send(M_ACT_GROW_GIFT_DELETE, { growSelectDel: [1, 2] });
  // Packs 1 and 2 go by the message and pack 3 by its end, which leaves 5.
  await game.run(12_000);
  expect(listed()).toEqual([5]);
});
