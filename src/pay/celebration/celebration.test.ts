/*
 * Plays through the shop with a fake server configuration: order, purchase, sold-out pack and end
 * of sale.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { CelebrationShopManager } from './CelebrationShopManager';
import { M_CEREMONY_SHOP_CFG, M_CEREMONY_SHOP_INFO } from './messages';

// Pack "2" has the limit 0 and must vanish, while "unpriced" has no known price and must come last
// although it was sent first.
test('packs stand by their price, sell out, and are no longer sold after the end', async () => {
  const game = await enterWorld();
  const orders = takePayments(game);
  await game.run(200);
  GameDispatcher.send(EventName.OPEN_KINGDOM_CELEBRATION_PANEL, CampaignType.CELEBRATION_SHOP);
  await game.run(800);
  game.server.send(M_CEREMONY_SHOP_CFG, {
    stageList: [
      ['unpriced', 1],
      ['3', 3],
      ['2', 0],
      ['1', 1],
    ].map(([itemId, maxCount]) => ({ itemId: `${itemId}`, maxCount: Number(maxCount), awardList: [] })),
  });
  await game.run(100);
  expect(
    CelebrationShopManager.getInstance()
      .getRankStageConfVoList()
      .map(({ itemId }) => itemId),
  ).toEqual(['1', '3', 'unpriced']);

  await game.tap('6元');
  await game.until(() => game.texts().includes('限购：1/1'), 'the purchase');
  await game.run(1000);
  await game.tap('点击任意处继续');
  await game.run(1000);
  await game.tap('6元');
  expect(game.texts()).toContain('购买次数已用完');
  // The remaining time becomes 0 at once. Pack "3" still has all 3 purchases left, so the refusal
  // that follows comes from the end and not from the limit.
  game.server.send(M_CEREMONY_SHOP_INFO, { endTime: game.server.now() });
  await game.tap('68元');
  expect(game.texts()).toContain('活动已结束');
  // The two refused taps must not have created an order.
  expect(orders).toHaveLength(1);
});
