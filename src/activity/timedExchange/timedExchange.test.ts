/*
 * Plays the exchange through a started client and its sandbox server, once for buying and once for
 * the two phases of the activity. The tests drive real windows by taps and events, let game time
 * pass with run, and then compare the windows, the manager and the server's player.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { MoneyId } from '#core/money/MoneyId';
import { GameSocket } from '#core/wire/GameSocket';
import { C_CITY_ATTACK } from '#fight/modes/city/messages';
import { addItems } from '#sandbox/game/bag/items';
import { ROAD } from '#sandbox/game/campaign/Campaign';
import { DAY } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { LimitedTimeExchangeManager } from './LimitedTimeExchangeManager';
import { LimitedTimeExchangeView } from './LimitedTimeExchangeView';
import { LimitedTimePropShopBuyView } from './LimitedTimePropShopBuyView';
import { type LimitedTimeShopItem, LimitedTimeShopView } from './LimitedTimeShopView';
import { C_LIMITED_TIME_EXCHANGE_BUY } from './messages';

const dialog = (game: TestGame) => game.find(LimitedTimePropShopBuyView)!;

test('what battles have dropped buys as much as it is worth, once for a double tap, until the row is sold out', async () => {
  const game = await enterWorld();
  // 940 is no multiple of the price of 300, so the test shows that the maximum is rounded down to
  // 3 and that 40 are left over.
  addItems(game.server, [{ tid: MoneyId.SCROLLS, count: 940 }]);
  GameDispatcher.send(EventName.OPEN_LIMITED_TIME_SHOP_VIEW);
  await game.run(1000);
  const list = game.find(LimitedTimeShopView)!.gList;
  const second = () => list.shownCells[1] as LimitedTimeShopItem;
  expect(second().gTxtPrice.text).toBe('300');
  await game.tap(second().gBtnBuy);
  await game.run(500);
  await game.tap('最大');
  expect([dialog(game).gStepper.value, dialog(game).gTxtPrice.text]).toEqual([3, '900']);
  // The first tap isn't awaited, so the second one comes before the purchase is answered. Exactly
  // one command may reach the server.
  void game.tap(dialog(game).gBtnBuy);
  await game.tap(dialog(game).gBtnBuy);
  await game.run(500);
  expect(game.server.sentOf(C_LIMITED_TIME_EXCHANGE_BUY)).toHaveLength(1);
  expect([game.server.player.scrolls, game.find(LimitedTimePropShopBuyView)]).toEqual([40, null]);
  expect(LimitedTimeExchangeManager.getInstance().gStoreList.at(-1)).toMatchObject({ index: 2, isBuyAll: true });
});

// Each row gives the days to skip, a piece of the expected countdown text and the scrolls that one
// battle must yield.
test.each([
  ['while battles drop coins', 0, '书卷掉落', 20],
  ['on the last day, which is left for spending them', 4, '剩余时间', 0],
])('the countdown and the drop %s', async (_, days, countdown, drop) => {
  const game = await enterWorld({ start: 'late' });
  game.server.skip(days * DAY);
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.LIMIT_TIME_EXCHANGE);
  await game.run(1000);
  expect(game.find(LimitedTimeExchangeView)?.gTxtTime?.text).toContain(countdown);
  // The drop is measured as a difference, so it doesn't matter how many scrolls the player starts
  // with.
  const before = game.server.player.scrolls;
  GameSocket.getInstance().request(C_CITY_ATTACK, { id: ROAD[0], fightId: EmbattleId.NORMAL_ONE });
  await game.run(100);
  expect(game.server.player.scrolls - before).toBe(drop);
});
