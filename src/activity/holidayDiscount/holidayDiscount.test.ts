/*
 * Plays through purchases in the shop against the test server: a discounted order, a basket during
 * scrolling, and an order that is refused. The steppers are set directly and the results are read
 * from the rows, the manager and the player's gold. Rows are looked up by position at each use,
 * since the list may show another cell there after a redraw.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { letRivalAct } from '#sandbox/game/rivals';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import type { HolidayDiscountsItemView } from './HolidayDiscountsItemView';
import { HolidayDiscountsPanel } from './HolidayDiscountsPanel';
import { holidayDiscountsManager } from './holidayDiscountsManager';

async function openShop() {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.HOLIDAY_DISCOUNTS);
  await game.run(500);
  const page = game.find(HolidayDiscountsPanel) as HolidayDiscountsPanel;
  const row = (at: number) => page.gList.shownCells[at] as HolidayDiscountsItemView;
  return { game, page, row };
}

test('a basket is paid with its discount, counts against the limits, and keeps only what was chosen since', async () => {
  const { game, page, row } = await openShop();
  const { player } = game.server;
  const gold = player.goldCoin.value;
  // With an empty basket the tap brings only a message and no order.
  await game.tap(page.gBtnBuy);
  expect(game.texts()).toContain('请先选择要购买的商品');

  row(0).gStepper.text = 9;
  row(1).gStepper.text = 2;
  await game.run(100);
  // The 9 is cut to the limit of 3. The total of 3124 reaches the discount of 80 percent: 2499.2,
  // rounded up to 2500.
  expect([row(0).gStepper.value, page.gTxtFullPrice.text, page.gTxtPrice.text]).toEqual([3, '原价3124', '2500']);
  // The delay leaves time to change row 3 between the order and its answer.
  game.delay = 400;
  await game.tap(page.gBtnBuy);
  row(3).gStepper.text = 1;
  await game.run(500);
  expect(game.server.player.goldCoin.value).toBe(gold - 2500);
  expect(row(0).gTxtLimit.text).toBe('个人已购：3/3');
  expect(row(1).gTxtLimit.text).toBe('全服已售：22/50');
  // Row 0 has reached its limit and is switched off, row 1 loses the 2 that were bought, and row 3
  // keeps the 1 that was added after the order.
  expect([row(0).gStepper.touchChildren, row(1).gStepper.value, row(3).gStepper.value]).toEqual([false, 0, 1]);
});

test('what lies in the basket stays there while the list scrolls', async () => {
  const { game, page, row } = await openShop();
  row(0).gStepper.text = 2;
  // Scrolling far enough takes the first offer out of view, so its count must come back from the
  // manager's offer.
  page.gList.scrollToIndex(7);
  await game.run(500);
  page.gList.scrollToIndex(0);
  await game.run(500);
  expect([row(0).gStepper.value, holidayDiscountsManager.getInstance().price]).toEqual([2, 776]);
});

test('what others have bought meanwhile is refused, and the page then knows', async () => {
  const { game, page, row } = await openShop();
  const gold = game.server.player.goldCoin.value;
  row(1).gStepper.text = 30;
  row(2).gStepper.text = 120;
  // Another player buys one piece of the second offer, so its sales rise from 20 to 21 of 50.
  letRivalAct(game.server, 'buyDiscounts');
  await game.run(100);
  await game.tap(page.gBtnBuy);
  await game.run(300);
  expect(
    holidayDiscountsManager
      .getInstance()
      .getDiscountsInfoVoList()
      .map(({ allBuy }) => allBuy),
  ).toContain(21);
  // Only 50 - 21 = 29 are left, so the 30 in the basket shrink to 29. The gold is unchanged,
  // because the order as a whole was refused.
  expect([row(1).gStepper.value, game.server.player.goldCoin.value]).toEqual([29, gold]);
});
