/*
 * Plays the season with a test client and a sandbox server, and checks both what is on the screen
 * and what the managers hold. Each test enters a world of its own, so no claim or payment carries
 * over. Payments, refusals, withheld messages and jumps in time are made on the server's side, and
 * the client has to react as it would in play.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { takePayments } from '#test/game/takePayments';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState } from '../shared/ClaimState';
import { SeasonFirstRechargeManager } from './firstRecharge/SeasonFirstRechargeManager';
import { SeasonFirstRechargeView } from './firstRecharge/SeasonFirstRechargeView';
import { SeasonLoginManager } from './login/SeasonLoginManager';
import { type SeasonLoginItemView, SeasonLoginView } from './login/SeasonLoginView';
import {
  C_SEASON_LOGIN_DRAW,
  M_SEASON_FIRST_PAY_CFG,
  M_SEASON_FIRST_PAY_MY_INFO,
  M_SEASON_LOGIN_MY_INFO,
  M_SEASON_SHOP_INFO,
} from './messages';
import { SeasonPreferenceManager } from './preference/SeasonPreferenceManager';
import { SeasonPreferenceView } from './preference/SeasonPreferenceView';
import { seasonReturnManager } from './rebate/seasonReturnManager';
import { SeasonSuperRichManager } from './superRich/SeasonSuperRichManager';
import { SeasonSuperRichView } from './superRich/SeasonSuperRichView';

/**
 * The number of rewards waiting in an activity, as its manager reported it to the hall.
 */
const dots = (type: number) => CampaignHallManager.getInstance().getHadllIconRedVo(type);

/**
 * Runs the game on after the event, so that the page is there for the taps and checks that follow.
 */
async function open(game: TestGame, page: number) {
  GameDispatcher.send(EventName.OPEN_SEASON_ACTIVITY_PANEL, page);
  await game.run(1000);
}

/**
 * Waits for the panel's prompt, which comes only after the server's answer, and taps it to close
 * the panel.
 */
async function seeAwards(game: TestGame) {
  await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
  await game.run(600);
  await game.tap('点击任意处继续');
  await game.run(1000);
}

test('one pack earns the first gift, comes back in gold, and counts in the ranking', async () => {
  const game = await enterWorld();
  takePayments(game);
  await game.run(200);
  await open(game, CampaignType.SEASON_FIRST_PAY);
  // Both amounts are read before the purchase, so the test checks differences and doesn't depend
  // on the starting values.
  const allowance = seasonReturnManager.getInstance().surplusReturn();
  const gold = game.server.player.goldCoin.value;
  // Nothing has been paid yet, so the button leads to the shop and claims nothing.
  await game.tap('前往充值');
  await game.run(1000);
  expect(game.find(SeasonPreferenceView)).toBeTruthy();
  await game.tap('6元');
  await seeAwards(game);
  // The pack for 6 is worth 60 gold: the allowance falls by 60, the player's gold rises by 60, and
  // the ranking's score becomes 60.
  expect(seasonReturnManager.getInstance().surplusReturn()).toBe(allowance - 60);
  expect(game.server.player.goldCoin.value).toBe(gold + 60);
  // The bought pack is now last, where the manager puts packs that are sold out.
  expect(SeasonPreferenceManager.getInstance().getConfigList().at(-1)).toMatchObject({ itemId: '1', buyTimes: 1 });
  expect(SeasonSuperRichManager.getInstance().score).toBe(60);

  expect(dots(CampaignType.SEASON_FIRST_PAY)).toBe(1);
  await open(game, CampaignType.SEASON_FIRST_PAY);
  await game.tap('领取奖励');
  await seeAwards(game);
  expect(SeasonFirstRechargeManager.getInstance().state).toBe(ClaimState.TAKEN);
  await open(game, CampaignType.SEASON_FIRST_PAY);
  expect(game.find(SeasonFirstRechargeView)?.gBtnGo.visible).toBe(false);
});

test('gold comes back up to the allowance, and no further', async () => {
  const game = await enterWorld({ gm: true });
  const gold = game.server.player.goldCoin.value;
  takePayments(game);
  game.server.gm('pay 46 6');
  await game.run(200);
  // Nothing is left of the allowance, so the 3000 gold gained is all that could come back.
  expect([seasonReturnManager.getInstance().surplusReturn(), game.server.player.goldCoin.value - gold]).toEqual([
    0, 3000,
  ]);
});

test('a day is claimed once, the next one from midnight on, and a refusal wins nothing', async () => {
  const game = await enterWorld({ gm: true });
  await open(game, CampaignType.SEASOON_LOGIN);
  // Looks the row up at each call, as a claim sorts the list again and brings another day to the
  // top.
  const top = () => game.find(SeasonLoginView)?.gList.shownCells[0] as SeasonLoginItemView;
  expect(dots(CampaignType.SEASOON_LOGIN)).toBe(3);
  await game.tap(top().gBtnGet);
  await seeAwards(game);
  // Day 1 has gone to the end as claimed. Day 2 is now at the top, and two of the three rewards
  // are left.
  expect([top().data.day.value, dots(CampaignType.SEASOON_LOGIN)]).toEqual([2, 2]);
  // The refused claim must neither open the award panel nor lower the count.
  game.server.instead(C_SEASON_LOGIN_DRAW, () => refuse(Refused.BUSY));
  await game.tap(top().gBtnGet);
  await game.run(600);
  expect([game.texts().includes('点击任意处继续'), dots(CampaignType.SEASOON_LOGIN)]).toEqual([false, 2]);

  // Nine whole days before the end is the moment when the next day starts and one more reward
  // unlocks.
  const midnight = SeasonLoginManager.getInstance().getEndTime() - 9 * 86_400;
  // With the player's info held back, the count has to rise through the client's own handling of
  // the new day.
  game.server.withhold(M_SEASON_LOGIN_MY_INFO);
  game.server.skip(midnight - game.server.now());
  await game.run(1000);
  expect(dots(CampaignType.SEASOON_LOGIN)).toBe(3);
});

test('a box is opened, the own name hidden, and the prize of the place comes when the season is over', async () => {
  const game = await enterWorld({ gm: true });
  const race = SeasonSuperRichManager.getInstance();
  // Gives undefined if the player has no row in the ranking, which fails the checks for true and
  // false alike.
  const ownName = () => race.getRank().find(({ place }) => place === race.ownPlace)?.isNameHidden;
  game.server.gm('pay 1 648');
  await seeAwards(game);
  await open(game, CampaignType.SEASON_SUPER_RICH);
  const board = (game.find(SeasonSuperRichView) as SeasonSuperRichView).gBoard;
  // Four boxes can be opened, and the name is shown at first. Opening one box leaves three.
  expect([dots(CampaignType.SEASON_SUPER_RICH), ownName()]).toEqual([4, false]);
  await game.tap(board.gStages.gPoints[0]);
  await game.run(400);
  await game.tap('领取');
  await seeAwards(game);
  expect(dots(CampaignType.SEASON_SUPER_RICH)).toBe(3);
  await game.tap(board.gCheckName);
  await game.run(400);
  // The check box is ticked while the name is shown, so hiding the name clears it.
  expect([ownName(), board.gCheckName.selected]).toEqual([true, false]);

  const halls = CampaignHallManager.getInstance();
  // Goes 2 seconds past the end that the hall gives for the season, so that its page closes and
  // its list is empty.
  game.server.skip(halls.getSeasonActivityTime() - game.server.now() + 2);
  await game.run(2000);
  expect(game.find(SeasonSuperRichView)).toBeFalsy();
  expect(halls.getCampaignHallVoArr(HallType.SEASON_ACTIVITY)).toEqual([]);
  // The prize for the place comes by mail, without a claim.
  expect([...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle)).toContain('豪富榜奖励');
});

test('nothing is ready before the goal is known, and the hall closes when the page that is shown ends', async () => {
  const game = await enterWorld();
  await open(game, CampaignType.SEASON_PREFERENCE);
  const gift = SeasonFirstRechargeManager.getInstance();
  game.server.send(M_SEASON_FIRST_PAY_CFG, { needGold: 0, awardList: [] });
  // 100 gold is more than the goal of 0, so a plain comparison would make the gift ready.
  game.server.send(M_SEASON_FIRST_PAY_MY_INFO, { accGold: 100, isDraw: 0 });
  await game.run(100);
  expect(gift.state).toBe(ClaimState.LOCKED);
  // Moves the end to a second from now, so it passes during the run below and the visible page
  // closes the hall.
  game.server.send(M_SEASON_SHOP_INFO, { endTime: game.server.now() + 1 });
  await game.run(3000);
  expect(game.find(SeasonPreferenceView)).toBeFalsy();
});
