/*
 * Plays the red packets through the sandbox game, from the first draw to the withdrawal.
 * openPackets() switches to a platform that gives packets, opens the window by its icon event and
 * returns a helper that draws the topmost packet. One test follows the money through shop and
 * withdrawal, the other follows the icon until nothing is left.
 */
import { expect, onTestFinished, test } from 'vitest';
import { platform_Id } from '#boot/host/platform_Id';
import { ConfigManager } from '#boot/login/ConfigManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { registeredIcons } from '#guide/functionOpen/icons';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { RedPacketManager } from './RedPacketManager';
import { RedPacketView } from './RedPacketView';
import type { RedPacketViewItem } from './RedPacketViewItem';

const ICON = SystemIconID.WECHAT_RED_PACKET_VIEW;
const packets = () => RedPacketManager.getInstance();
/**
 * Asks the condition registered for the icon. Without a registration the result is undefined, so a
 * check for false also proves that the icon is registered.
 */
const isIconWanted = () => registeredIcons().get(ICON)?.();

async function openPackets() {
  const game = await enterWorld({ gm: true });
  const { pf_id } = ConfigManager;
  expect(isIconWanted()).toBe(false);
  ConfigManager.pf_id = platform_Id.WEIXIN;
  // ConfigManager is shared, so the platform is put back after each test. The next one begins by
  // expecting that no icon is wanted.
  onTestFinished(() => {
    ConfigManager.pf_id = pf_id;
  });
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, ICON);
  await game.run(800);
  const view = game.find(RedPacketView)!;
  const drawFirst = async () => {
    await game.tap((view.gList.shownCells[0] as RedPacketViewItem).gBtnGet);
    await game.run(800);
  };
  return { game, view, drawFirst };
}

test('packets are drawn up to the level, spent in their shop, and the rest is withdrawn once', async () => {
  const { game, view, drawFirst } = await openPackets();
  // Drawn packets move down after each update, so the first cell holds the next one that can be
  // drawn. At the starting level there are three.
  for (let i = 0; i < 3; i++) await drawFirst();
  expect([packets().balance, packets().isCanGetAward()]).toEqual([100, false]);
  // The fourth tap meets a locked packet and must bring the text with the level needed.
  await drawFirst();
  expect(game.texts()).toEqual(expect.arrayContaining(['12/25 00:00-1/1 00:00', '主城达到12级后可领取']));

  await game.tap(view.gBtnShop);
  await game.run(800);
  await game.tap('购买');
  await game.run(800);
  expect(packets().balance).toBeLessThan(100);
  // The withdraw button belongs to the red packet window, so this is brought up again after the
  // shop.
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, ICON);
  await game.run(800);
  for (const button of [view.gBtnWithdraw, '确定']) {
    await game.tap(button);
    await game.run(800);
  }
  expect([packets().balance, packets().getIsExtract()]).toEqual([0, 1]);
  // A second try must name the earlier withdrawal, although the balance is 0 too.
  await game.tap(view.gBtnWithdraw);
  await game.run(300);
  expect(game.texts()).toContain('已经提现过了');
});

test('a new level brings a packet; the icon goes with the last packet and the last coin', async () => {
  const { game, view, drawFirst } = await openPackets();
  for (let i = 0; i < 3; i++) await drawFirst();
  // Set up before the level changes, so that the event which lights the icon is caught.
  const lit = intercept(EventName.ADD_RIGHT_TOP_ICON_BUBBLE);
  game.server.gm('set level 30');
  await game.run(800);
  expect(lit.map(([, data]) => data)).toContainEqual({ id: ICON });
  expect((view.gList.shownCells[0] as RedPacketViewItem).gBtnGet.enabled).toBe(true);
  // Loops over a copy, because the manager sorts its own array in place as packets are drawn.
  for (const { id } of [...packets().getAllRedPacketConfigList()])
    GameDispatcher.send(EventName.REQUEST_REDPACKET_AWARD, { id });
  await game.run(800);
  // All packets are drawn, but the coins remain, so the icon has to stay until they are withdrawn.
  expect([packets().isCanGetAward(), isIconWanted()]).toEqual([false, true]);
  GameDispatcher.send(EventName.REQUEST_REDPACKET_AWARD_WITHDRAW);
  await game.run(800);
  expect(isIconWanted()).toBe(false);
});
