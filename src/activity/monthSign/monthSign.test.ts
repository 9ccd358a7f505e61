/*
 * Plays signing and box claiming through the real client against a test server, and checks the
 * messages sent, the text shown and the hall's dot.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { C_DAY_SIGN_GET } from './messages';

test('a refused signing blocks no other; signing and its box put the dot out', async () => {
  const game = await enterWorld();
  const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.SIGNIN);
  const takeAwards = async () => {
    await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
    await game.run(1000);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.SIGNIN);
  GameDispatcher.send(EventName.GET_SIGN_IN_AWARD, 9);
  // Gives the signing of day 9 time to be refused. If it still counted as waiting, the controller
  // would drop day 3.
  await game.run(500);
  // The second of these is dropped while the first waits, so two messages are expected in all: one
  // for day 9 and one for day 3.
  for (const _ of [1, 2]) GameDispatcher.send(EventName.GET_SIGN_IN_AWARD, 3);
  await takeAwards();
  expect(game.server.sentOf(C_DAY_SIGN_GET)).toHaveLength(2);
  // The dot still counts 1, for the box that can now be claimed.
  expect([game.texts().includes('本月已签到3天'), dot()]).toEqual([true, 1]);

  GameDispatcher.send(EventName.OPEN_SIGN_IN_GET_REWARD_VIEW, 1);
  await game.run(300);
  // Delays the answer, so that the second box is opened before it arrives.
  game.delay = 1200;
  await game.tap('领取');
  // Another box that is opened before the answer doesn't hide the awards.
  GameDispatcher.send(EventName.OPEN_SIGN_IN_GET_REWARD_VIEW, 2);
  await takeAwards();
  expect(dot()).toBe(0);
});
