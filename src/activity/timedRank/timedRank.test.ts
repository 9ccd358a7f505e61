/*
 * Plays a ranking contest against the sandbox server, from running, through closed with its prize
 * on offer, to ended. Both tests move the server's clock relative to `closingTime` and then let
 * the client run, so that the window reacts as it would in play. The first covers the normal
 * claim, the second a refused claim and the end of the contest.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { owned } from '#sandbox/game/bag/items';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import type { CampaignHallVo } from '../hall/CampaignHallVo';
import { CampaignTimeRankManager } from './CampaignTimeRankManager';
import { CampaignTimeRankPrizeView } from './CampaignTimeRankPrizeView';
import { closingTime } from './contest';
import { C_CAMPAIGN_TIME_RANK_AWARD } from './messages';

const POWER = 10020;
const HOUR = 3600;
const contest = () => CampaignHallManager.getInstance().getCampaignHallVo(POWER) as CampaignHallVo;

test('a contest closes 26 hours before its entry ends, and pays its prize once', async () => {
  const game = await enterWorld({ gm: true });
  // With -1 digits `toBeCloseTo` accepts a difference below 5 seconds, which absorbs the clock
  // moving between the two readings.
  expect(contest().getSurplusTime() - (closingTime(contest()) - game.server.now())).toBeCloseTo(26 * HOUR, -1);
  GameDispatcher.send(EventName.OPEN_CAMPAIGN_TIME_RANk_PRIZE_PANEL, contest());
  await game.run(400);
  const view = game.find(CampaignTimeRankPrizeView) as CampaignTimeRankPrizeView;
  expect(view.gBtnGet.enabled).toBe(false);
  // This tap on the disabled button must send nothing; the single command counted at the end
  // proves it.
  await game.tap(view.gBtnGet);

  // The player rises to the first place while the window shows a lower one.
  changePlayer(game.server, { fight: 1e9 });
  // One second past closing, so the prize is due.
  game.server.skip(closingTime(contest()) - game.server.now() + 1);
  await game.run(1500);
  expect([view.gTxtTime.text, view.gBtnGet.enabled]).toEqual(['活动已结束', true]);
  expect(CampaignTimeRankManager.getInstance().hasTimeRankRed).toBe(true);

  const { server } = game;
  const gold = owned(server, MoneyId.GOLD_COIN);
  // The second tap comes before time is run for an answer, and must not send a second claim.
  await game.tap(view.gBtnGet);
  await game.tap(view.gBtnGet);
  await game.run(600);
  expect(game.find(GetRewardTipsPanel)?.gItems.cells.map(({ propVo }) => propVo?.count)).toContain(1500);
  expect([view.gImgTaken.visible, owned(server, MoneyId.GOLD_COIN)]).toEqual([true, gold + 1500]);
  expect(server.sentOf(C_CAMPAIGN_TIME_RANK_AWARD)).toHaveLength(1);
});

test('a refused prize is not shown as won, and the windows close with the contest', async () => {
  const game = await enterWorld({ gm: true });
  game.server.skip(closingTime(contest()) - game.server.now() + 1);
  GameDispatcher.send(EventName.OPEN_CAMPAIGN_TIME_RANk_PRIZE_PANEL, contest());
  await game.run(400);
  game.server.instead(C_CAMPAIGN_TIME_RANK_AWARD, () => refuse(Refused.BUSY));
  const view = game.find(CampaignTimeRankPrizeView) as CampaignTimeRankPrizeView;
  await game.tap(view.gBtnGet);
  await game.run(600);
  expect([game.texts().includes('点击任意处继续'), view.gBtnGet.enabled]).toEqual([false, true]);
  // The clock already stands one second past closing, so 26 more hours lead just beyond the
  // contest's end.
  game.server.skip(26 * HOUR);
  await game.run(600);
  expect(view.isPop).toBe(false);
});
