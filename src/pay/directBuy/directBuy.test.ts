/*
 * Plays the direct-buy page in a simulated game: it opens the page through the hall event, chooses
 * the third pack and buys it until none is left. The messages sent, the gold spent and the
 * sold-out marks are then compared with the result of two purchases.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { RoleManager } from '#player/role/RoleManager';
import { enterWorld } from '#test/game/startClient';
import type { DirectBuyPackItem } from './DirectBuyPackItem';
import { DirectBuyPackPanel } from './DirectBuyPackPanel';
import { C_ACTIVITY_DIRECT_BUY } from './messages';

test('the chosen pack is paid once for a double tap, until it is marked as sold out', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.DIRECT_BUY_PACK);
  await game.run(1000);
  const { gPacks, gBtnBuy } = game.find(DirectBuyPackPanel)!;
  const marked = () => gPacks.children.map((item) => (item as DirectBuyPackItem).gImgState.visible);
  const gold = RoleManager.selfPlayerVo.goldCoin;
  await game.tap(gPacks.children[2]);
  for (const left of ['1/2', '0/2']) {
    // The first tap isn't awaited, so the second follows while it is still under way. Four taps in
    // two rounds must give two messages.
    void game.tap(gBtnBuy);
    await game.tap(gBtnBuy);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the goods');
    await game.run(500);
    await game.tap('点击任意处继续');
    await game.run(600);
    expect(game.texts().join()).toContain(left);
  }
  expect(game.server.sentOf(C_ACTIVITY_DIRECT_BUY)).toHaveLength(2);
  expect(gold - RoleManager.selfPlayerVo.goldCoin).toBe(720);
  expect([marked(), gBtnBuy.enabled]).toEqual([[false, false, true, false, false, false], false]);
});
