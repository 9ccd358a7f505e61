/*
 * Checks that the shop's page follows the player's god stones, both when they come in and when
 * they are spent.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { MoneyId } from '#core/money/MoneyId';
import { addItems } from '#sandbox/game/bag/items';
import { enterWorld } from '#test/game/startClient';
import { GodStoneShopItem } from './GodStoneShopItem';
import { GodStoneShopPanel } from './GodStoneShopPanel';

test('god stones that come in are shown at once, and buy a hero until he is sold out', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.GOD_STONE_SHOP);
  await game.run(600);
  const money = () => game.find(GodStoneShopPanel)?.gTxtMoney.text;
  expect(money()).toBe('0');
  addItems(game.server, [{ tid: MoneyId.GOD_STONE, count: 3100 }]);
  // The page stays open, so this shows that the event alone updates the amount.
  await game.run(100);
  expect(money()).toBe('3100');
  await game.tap(game.find(GodStoneShopItem)!.gBtnBuy);
  await game.run(500);
  await game.tap('最大');
  await game.tap('购买');
  await game.run(500);
  // Buying the most allowed costs 3000 of the 3100 stones and uses up the limit, so 100 remain and
  // the good is sold out.
  expect([money(), game.find(GodStoneShopItem)?.gImgSoldOut.visible]).toEqual(['100', true]);
});
