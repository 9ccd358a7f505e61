/*
 * Plays through one day's tiers and the start of the next in a single game: a payment makes tiers
 * claimable, one is claimed, a day is skipped and the server then offers another list. The tiers
 * and the hall's red dot are compared together after each step, and each expectation builds on the
 * steps before it.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { DailyPayManager } from './DailyPayManager';
import { DailyPayItem } from './DailyPayView';
import { C_ACT_DAILY_PAY_GET, M_AA_DAILY_PAY_CFG } from './messages';

test("a day's payments earn its tiers, once each, and the next day begins anew", async () => {
  const game = await enterWorld({ gm: true });
  takePayments(game);
  // Keeps the list's order in the string, so a tier in the wrong place fails the test too.
  const tiers = () => {
    const list = DailyPayManager.getInstance().getAllList();
    const dot = CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.DAILY_PAY);
    return [list.map(({ id, state }) => `${id}:${state}`).join(' '), dot];
  };
  game.server.gm('pay 1 30');
  await game.run(1500);
  await game.tap('点击任意处继续');
  await game.run(1000);
  expect(tiers()).toEqual(['1:1 2:1 3:0 4:0 5:0 6:0', 2]);

  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.DAILY_PAY);
  await game.run(600);
  const claim = game.find(DailyPayItem)!.gBtnGet;
  await game.tap(claim);
  await game.tap(claim);
  await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
  // One command went out for two taps. Tier 1 went from state 1 to 2 and moved behind the
  // unclaimed ones, and the dot fell from 2 to 1.
  expect([game.server.sentOf(C_ACT_DAILY_PAY_GET).length, ...tiers()]).toEqual([1, '2:1 3:0 4:0 5:0 6:0 1:2', 1]);

  game.server.gm('skip days 1');
  await game.run(400);
  expect(tiers()).toEqual(['1:0 2:0 3:0 4:0 5:0 6:0', 0]);
  // The client's table has no tier 99, so only tier 3 is listed.
  game.server.send(M_AA_DAILY_PAY_CFG, { cfgList: [3, 99] });
  expect(tiers()).toEqual(['3:0', 0]);
});
