/*
 * Plays the sharing features through the test client: the one-time reward, the timed reward, the
 * invitation tiers, the group number and the sharing of a hero. Tests that need the mini game
 * enter through enterMiniGame, which switches the platform and replaces the host's share call.
 * Rewards are recognised by the text that asks for a tap to continue.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { platform_Id } from '#boot/host/platform_Id';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { ConfigManager } from '#boot/login/ConfigManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { InviteFriendsPanel } from './invite/InviteFriendsPanel';
import { C_WX_ONLINE_SHARE_DRWA } from './messages';
import { shareHero } from './shareHero';
import { OnlineSharePanel } from './timed/OnlineSharePanel';

const showsReward = (game: TestGame) => game.texts().includes('点击任意处继续');

/**
 * The platform id and the share call are global to the tests, so both are restored when the test
 * finishes. In place of the real call, the test server is told at once that a share took place.
 */
async function enterMiniGame(): Promise<TestGame> {
  const game = await enterWorld();
  const { pf_id } = ConfigManager;
  ConfigManager.pf_id = platform_Id.WEIXIN;
  const host = vi.spyOn(WebInterfaceUtil, 'callWxShareMessage').mockImplementation(() => game.server.world.hearShare());
  onTestFinished(() => {
    ConfigManager.pf_id = pf_id;
    host.mockRestore();
  });
  return game;
}

/**
 * Waits for the reward window and closes it again, as it would otherwise cover the buttons for the
 * next taps.
 */
async function claim(game: TestGame, button: string): Promise<void> {
  await game.tap(button);
  await game.until(() => showsReward(game), 'the reward');
  await game.run(1000);
  await game.tap('点击任意处继续');
  await game.run(1000);
}

test('a share opens its reward, which is shown as won only after the claim', async () => {
  const game = await enterMiniGame();
  GameDispatcher.send(EventName.OPEN_SHARE_PANEL);
  await game.run(300);
  game.server.world.hearShare();
  await game.run(1500);
  // The share makes the reward claimable but must not show it as won; that comes after the tap in
  // claim.
  expect(showsReward(game)).toBe(false);
  await claim(game, '领取奖励');
  expect(game.texts()).toContain('已领取');
});

test('the timed reward counts down after a share, and is not asked for meanwhile', async () => {
  const game = await enterMiniGame();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.WECHAT_ONLINE_AWARD);
  await game.run(300);
  await claim(game, '分享领奖');
  const panel = game.find(OnlineSharePanel)!;
  await game.tap(panel.gBtnShare);
  // Any time from 29:50 to 29:59 matches, which leaves room for the seconds the test itself has
  // used of the half hour.
  expect(panel.gLabCurChargeNum.text).toMatch(/29:5\d后可再次领取/);
  // The button was tapped once more during the wait, so a single command proves that the second
  // tap sent nothing.
  expect(game.server.sentOf(C_WX_ONLINE_SHARE_DRWA)).toHaveLength(1);
  // Skips 1800 seconds, the full 30 minutes, after which the button has to be enabled again.
  game.server.skip(1800);
  await game.until(() => panel.gBtnShare.enabled, 'the end of the wait');
});

test('invited friends open the tiers, and the page leaves with the last', async () => {
  const game = await enterMiniGame();
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.INVISITE_FRIENDS);
  await game.run(500);
  // Each tap counts as one invited friend. Five are more than the 3 that the shown tier needs, so
  // the title reads (5/3).
  for (let friends = 0; friends < 5; friends++) {
    await game.tap(game.find(InviteFriendsPanel)!.gBtnGet);
    await game.run(500);
  }
  expect(game.texts().join()).toContain('(5/3)');
  // Claims the three tiers in a row. The page may leave only after the last, as it stays listed
  // while one is unclaimed.
  for (const id of [1, 2, 3]) GameDispatcher.send(EventName.REQUEST_INVITE_FRIENDS_AWARD, { id });
  await game.until(() => showsReward(game) && !game.find(InviteFriendsPanel), 'the page to leave');
});

test("the official group's number is copied", async () => {
  const game = await enterWorld();
  const clipboard = vi.spyOn(WebInterfaceUtil, 'copyToClipboard').mockImplementation(() => {});
  onTestFinished(() => clipboard.mockRestore());
  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.OFFICAL_GROUP);
  await game.run(500);
  await game.tap('复制群号');
  // Takes the number from the recorded clipboard call and looks for the same one on the screen.
  expect(game.texts()).toContain(`官方QQ群：${clipboard.mock.calls[0][0]}`);
});

test('a hero is shared from his window after a question', async () => {
  const game = await enterWorld({ start: 'late' });
  shareHero(2010);
  await game.run(500);
  await game.tap('确定');
  await game.until(() => game.texts().includes('分享成功'), 'the word of success');
});
