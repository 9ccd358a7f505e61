/*
 * Buys one pack in each festival gift activity through a running game client. It checks that the
 * prize arrives once, that another attempt is refused, and that news about an unknown pack changes
 * nothing.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { FESTIVAL, PREFERENTIAL } from './kinds';
import { FestivalGiftManager, PreferentialGiftManager } from './managers';

// The managers are wrapped in functions because this table is built before `enterWorld` has run.
test.each([
  { kind: FESTIVAL, manager: () => FestivalGiftManager.getInstance(), price: '198元', prize: 110055, count: 2 },
  { kind: PREFERENTIAL, manager: () => PreferentialGiftManager.getInstance(), price: '1元', prize: 110051, count: 3 },
])('the gift for $price is given and shown once, and then refused', async ({ kind, manager, price, prize, count }) => {
  const game = await enterWorld();
  const asked = takePayments(game);
  const owned = () => BagManager.getInstance().getPropCountByTid(prize);
  // Only the difference counts, so props that the player already owns don't matter: the first case
  // expects 2 more of 110055.
  const before = owned();
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, kind.activity);
  await game.run(800);
  await game.tap(price);
  await game.until(() => game.texts().includes('点击任意处继续'), 'the gift');
  await game.run(500);
  await game.tap('点击任意处继续');
  await game.run(1500);
  // `null` means that the tap closed the reward panel and that no second one followed.
  expect([owned() - before, game.find(GetRewardTipsPanel)]).toEqual([count, null]);
  await game.tap(price);
  await game.run(300);
  expect(game.texts()).toContain('购买次数已用完');
  // Still one request after two taps, so the second was refused before any payment was asked for.
  expect(asked).toHaveLength(1);

  const counts = () => manager().rmbGoodsList.map(({ buyTimes }) => buyTimes);
  const bought = counts();
  // No pack is expected to have index 99, so the counts must stay as they were and the empty
  // result must open no panel.
  game.server.send(kind.Bought, { index: 99, buyTimes: 1 });
  await game.run(300);
  expect([counts(), game.find(GetRewardTipsPanel)]).toEqual([bought, null]);
});
