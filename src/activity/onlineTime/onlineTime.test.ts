/*
 * Checks both online awards against the sandbox server: the button on the campaign's map and a row
 * of the list in the hall. Time is skipped at the server, so the awards fall due without a real
 * wait.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ClaimState } from '../shared/ClaimState';
import { C_ONLINE_REWARD_GET } from './messages';
import { OnLineAwardBtn } from './OnLineAwardBtn';
import { OnlineTimeManager } from './OnlineTimeManager';
import { OnlineTimeTipItem } from './OnlineTimeView';

test("the award on the campaign's map counts down, is claimed, and makes way for the next", async () => {
  const game = await enterWorld();
  await game.tap('征战');
  await game.until(() => game.find(OnLineAwardBtn), 'the button');
  const button = game.find(OnLineAwardBtn)!;
  expect(button.gTxtState.text).toMatch(/\d/);
  // Takes the server past the end of the countdown. The button must then change its text by
  // itself.
  game.server.skip(300);
  await game.until(() => button.gTxtState.text === '可领取', 'the award');
  await game.run(2000);
  await game.tap(button.gFrame);
  await game.run(500);
  // The count and the new countdown belong to the next award, which has taken the place of the
  // claimed one.
  expect([OnlineTimeManager.getInstance().onlineAwardPropCount, button.gTxtState.text]).toEqual([
    5000,
    expect.stringMatching(/\d/),
  ]);
});

test('a reward of the list falls due, and is asked for once', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.ONLINETIMEREWARD);
  game.server.skip(1800);
  await game.run(1000);
  const row = game.find(OnlineTimeTipItem)!;
  const id = row.data.receiveId.value;
  // Slows the answer down only now, so that the panels are closed before it arrives.
  game.delay = 500;
  await game.tap(row.gBtnGet);
  // A player who has left before the answer is told what he has won.
  PopPanelManager.closeAll();
  await game.until(() => game.texts().includes('点击任意处继续'), 'the award');
  // One tap must lead to a single command, even though the answer was late.
  expect([game.server.sentOf(C_ONLINE_REWARD_GET).length, OnlineTimeManager.getInstance().stateOf(id)]).toEqual([
    1,
    ClaimState.TAKEN,
  ]);
});
