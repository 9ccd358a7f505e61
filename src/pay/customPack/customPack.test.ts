/*
 * Tests custom packs from the choice of awards to their delivery, partly by tapping through the
 * windows and partly by sending events and messages directly. The cases cover both kinds of event,
 * late payments, awards that differ only in count, and a slow connection.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { productId } from '#sandbox/game/recharge/payments';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { takePayments } from '#test/game/takePayments';
import { playStep } from '#test/tour/playStep';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodHeroBigGiftManager, SpecialNewYearManager } from './CustomPackManager';
import { GOD_HERO_BIG_GIFT, SPECIAL_NEW_YEAR } from './kinds';
import { CustomSelectCmd } from './messages';

const STAR = 110001;

/**
 * Plays the steps strictly one after the other, since a later one may need the window that an
 * earlier one opens.
 */
async function tapAll(game: TestGame, ...places: string[]): Promise<void> {
  for (const place of places) await playStep(place, (time) => game.run(time));
}

test.each([
  { kind: GOD_HERO_BIG_GIFT, Manager: GodHeroBigGiftManager, start: 'middle', items: ['将星', '兵法简册'] } as const,
  { kind: SPECIAL_NEW_YEAR, Manager: SpecialNewYearManager, start: 'late', items: ['一仓粮食', '一船木材'] } as const,
])('a pack is sold when it is full, and gives just what was picked: $kind.panel', async (event) => {
  const { kind, Manager, start, items } = event;
  const game = await enterWorld({ start });
  takePayments(game);
  // Read anew at each call, because the manager builds new objects. The manager reverses the
  // server's list, so the last pack is the first one sent.
  const pack = () => Manager.getInstance().getItemLimitInfo().at(-1)!;
  const picked = () => pack().picks.map((pick) => pick && [pick.tid, pick.count]);
  const order = () => game.server.world.till?.order(`${game.server.player.id}`, productId(kind.goods, pack().innerId));
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, kind.activity);

  // The pack is empty, so the price button opens the window at slot 1. Two slots get a pick, but
  // cancel must save neither.
  await tapAll(game, '6元', items[0], '下一格', '军令状', '取消');
  expect(picked()).toEqual([null, null, null]);
  // The phone's back key closes all windows.
  await tapAll(game, 'gSlot2', '下一格', items[0]);
  // The window was opened at slot 2, and the next button went to slot 1 as the first empty one. So
  // closing saves a pick for slot 1 alone, and the server must still refuse an order.
  PopPanelManager.closeAll();
  await game.run(300);
  expect(picked()).toEqual([expect.anything(), null, null]);
  expect(order()).toBeNull();

  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, kind.activity);
  // The first pick is replaced and the others are added. The button reads "保存" once no slot is
  // empty.
  await tapAll(game, 'gSlot1', items[1], '下一格', '军令状', '下一格', '白银宝箱', '保存');
  expect(order()).not.toBeNull();
  const counts = () => pack().picks.map((pick) => BagManager.getInstance().getPropCountByTid(pick!.tid));
  // Taken before paying, so that items the player already had don't count as delivered.
  const before = counts();
  await tapAll(game, '6元');
  await game.until(() => pack().buyTimes, 'the purchase');
  expect(counts().map((count, i) => count - before[i])).toEqual(pack().picks.map((pick) => pick!.count));
});

test('what was ordered in time comes after the end; what has been sold out since becomes gold', async () => {
  const game = await enterWorld({ gm: true });
  takePayments(game);
  const { player, world } = game.server;
  const { goods, save } = GOD_HERO_BIG_GIFT;
  const order = () => world.till?.order(`${player.id}`, productId(goods, 4)) ?? '';
  // Pack 4 is the most expensive one and can be bought once. Choice 4000 stands for 160 stars.
  GameDispatcher.send(save, { innerId: 4, list: [4000, 4100, 4200].map((id, i) => ({ gridId: i + 1, id })) });
  // Lets the saved picks reach the server before the orders are made.
  await game.run(200);
  // Both orders exist before either is paid, so the limit of one purchase hits only when the
  // second payment arrives.
  const orders = [order(), order()];
  game.server.gm('skip days 5');
  await game.run(200);
  expect(order()).toBe('');
  const held = () => [BagManager.getInstance().getPropCountByTid(STAR), Number(player.goldCoin)];
  const gains = [];
  for (const id of orders) {
    const before = held();
    world.till?.pay(id);
    await game.run(500);
    gains.push(held().map((count, i) => count - before[i]));
  }
  // The first payment brings the 160 stars and no gold, the second no stars but 3280 gold.
  expect(gains).toEqual([
    [160, 0],
    [0, 3280],
  ]);
});

test('where a grid offers two counts of one item, the one that was picked is sent, and found again', async () => {
  const game = await enterWorld();
  const { Config, Info, Select, openPanel } = GOD_HERO_BIG_GIFT;
  // Ids 105 and 109 share slot and item and differ only in their counts, 5 and 9.
  const candidates = [5, 9].map((count) => ({ innerId: 1, gridId: 2, id: 100 + count, tid: STAR, count }));
  const gridInfoList = [{ gridId: 2, awardList: [{ tid: STAR, count: 9 }] }];
  const models = { selectList: [new CustomSelectCmd()] };
  game.server.send(Config, { payList: [{ innerId: 1 }], customList: candidates });
  game.server.send(Info, { infoList: [{ innerId: 1, gridInfoList }] });
  // The server's handling is replaced by nothing, so the saved count stays 9.
  game.server.instead(Select, () => {}, models);
  await game.run(200);
  for (const places of [['gBtnClose'], ['x5', 'gBtnClose']]) {
    GameDispatcher.send(openPanel, { innerId: 1, index: 2 });
    await tapAll(game, ...places);
  }
  // Closing untouched sends 109, found again by item and count; picking "x5" sends 105. The empty
  // slots 1 and 3 are left out.
  const sent = game.server.sentOf(Select, models).map(({ selectList }) => selectList.map(({ id }) => id));
  expect(sent).toEqual([[109], [105]]);
});

test('picks stay when the player looks again before the server has them', async () => {
  const game = await enterWorld();
  const { activity } = GOD_HERO_BIG_GIFT;
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, activity);
  await game.run(500);
  // The window is opened again while the first save is still under way. If it then loaded the
  // saved picks, which are empty, the second closing would overwrite the first choice with
  // nothing.
  game.delay = 3000;
  await tapAll(game, '6元', '将星', 'gBtnClose', '6元', 'gBtnClose');
  // Longer than the delay of 3000, so the answers can arrive.
  await game.run(4000);
  expect(GodHeroBigGiftManager.getInstance().getItemLimitInfo().at(-1)!.picks[0]).not.toBeNull();
});
