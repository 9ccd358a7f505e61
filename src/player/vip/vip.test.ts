/*
 * Plays the VIP windows in a running client against a sandbox server, with `gm` commands setting
 * the player's level. The first test tries to buy a gift above the player's level and then one he
 * may have. The second follows the super VIP button through a new login, rising payments and a
 * level requirement.
 */
import { expect, test, vi } from 'vitest';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { LoginContoller } from '#boot/login/LoginContoller';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainUIManager } from '#maincity/hud/MainUIManager';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld, playGame } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { RoleManager } from '../role/RoleManager';
import { C_GAIN_AWARD } from './messages';
import { VipPanel } from './VipPanel';

test('a gift is bought once, and one above the level is not asked for', async () => {
  const game = await enterWorld({ gm: true });
  game.server.gm('set vip 1');
  await game.tap('贵族1');
  await game.run(300);
  expect(game.texts()).toEqual(expect.arrayContaining(['贵族1专属礼包', '60/300']));
  const gold = RoleManager.selfPlayerVo.goldCoin;
  const panel = game.find(VipPanel) as VipPanel;
  await game.tap(panel.gBtnRight);
  // Longer than the slide of 300, during which the panel ignores further turns.
  await game.run(400);
  await game.tap('购买');
  expect(game.texts()).toContain('达到贵族2后可购买');
  await game.tap(panel.gBtnLeft);
  await game.run(400);
  await game.tap('购买');
  await game.until(() => game.find(GetRewardTipsPanel));
  // The gift costs 120 gold. A single command sent shows that the try at level 2 never reached the
  // server.
  expect([RoleManager.selfPlayerVo.goldCoin, game.server.sentOf(C_GAIN_AWARD).length]).toEqual([gold - 120, 1]);
  expect([panel.gImgBought.visible, panel.gOffer.visible]).toEqual([true, false]);
});

test("a later account's payments bring the button of super VIP, whose contact is really copied", async () => {
  const game = await enterWorld({ gm: true });
  // Logs in a second time before the payments change, so the button has to follow the player of
  // the later login.
  LoginContoller.getInstance().refreshWebToLogin2();
  await game.run(300);
  await playGame(game);
  await game.run(1500);
  // The limit is inclusive: 1999 falls just short and 2000 reaches it.
  for (const [totalPay, isShown] of [
    [1999, false],
    [2000, true],
  ] as const) {
    changePlayer(game.server, { totalPay });
    await game.run(100);
    expect(MainUIManager.getInstance().isShowSuperVip).toBe(isShown);
  }
  // Replaced so that the test needs no real clipboard and can check the text passed to it.
  const copy = vi.spyOn(WebInterfaceUtil, 'copyToClipboard').mockReturnValue();
  game.server.gm('set vip 5');
  await game.run(100);
  GameDispatcher.send(EventName.OPEN_SUPER_VIP_PANEL);
  await game.tap('复制');
  expect(copy.mock.calls).toEqual([['kefu@example.com']]);

  // The player has already paid enough, so the button appears as soon as the function opens.
  SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.SUPER_VIP)!.level = 11;
  // The payments stay at 2000, so only the level decides here.
  for (const [level, isShown] of [
    [9, false],
    [11, true],
  ] as const) {
    game.server.gm(`set level ${level}`);
    await game.run(100);
    expect(MainUIManager.getInstance().isShowSuperVip).toBe(isShown);
  }
});
