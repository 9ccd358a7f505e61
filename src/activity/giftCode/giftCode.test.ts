/*
 * Follows gift codes from the page to the sandbox server and back, in one test: no code, a wrong
 * one, a good one, and the good one again.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_ACTIVITY_GIFT } from './messages';

test('a code is redeemed once; a wrong one is refused, and none is not sent', async () => {
  const game = await enterWorld();
  const openPage = async () => {
    GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.ACTIVITY);
    await game.run(300);
  };
  await openPage();
  const redeem = async (code: string) => {
    await game.type(code);
    await game.tap('领取');
    await game.run(600);
  };
  await redeem('');
  // An empty code must not reach the server at all.
  expect(game.server.sentOf(C_ACTIVITY_GIFT)).toEqual([]);
  await redeem('VIP000');
  expect(game.texts()).toContain('礼包码不存在，请核对后再试');
  // Delays the answer, so that the page is already closed when it arrives.
  game.delay = 500;
  await game.type('vip666');
  await game.tap('领取');
  // What a code wins is also told to a player who has left before the answer.
  PopPanelManager.closeAll();
  await game.run(1000);
  expect(game.texts()).toEqual(expect.arrayContaining(['x66', 'x6666']));
  await game.tap('点击任意处继续');
  await game.run(1000);
  game.delay = 0;
  await openPage();
  // The same code in capitals is refused as used, so the case of the letters makes no difference.
  await redeem('VIP666');
  expect(game.texts()).toContain('该礼包码已被使用');
});
