/*
 * Plays the level-up from the gain of experience to the arrival of the award, in a client with a
 * simulated server. Each test enters the world anew, causes rises through the server, and looks at
 * the texts on screen, the open windows and the commands that were sent. `run` lets a fixed time
 * pass, while `until` waits for a condition. The last test covers the store of hero experience
 * instead.
 */
import { expect, test } from 'vitest';
import { ChangeReportType } from '#boot/host/ChangeReportType';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { LoginContoller } from '#boot/login/LoginContoller';
import { OutLineManager } from '#city/offline/OutLineManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { MoneyId } from '#core/money/MoneyId';
import { RoleManager } from '#player/role/RoleManager';
import { gainCityExp } from '#sandbox/game/city/cityLevel.answers';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MainCityInfoVo } from './MainCityInfoVo';
import { MainCityPanelController } from './MainCityPanelController';
import { MainCityPanelManager } from './MainCityPanelManager';
import { MainCityUpgradePanel } from './MainCityUpgradePanel';
import { C_MAIN_CITY_UPGRADE_AWARD, M_MAIN_CITY_PANEL } from './messages';
import { StoreHeroExpManager } from './StoreHeroExpManager';

const manager = () => MainCityPanelManager.getInstance();

test('a rise is celebrated, and the award comes however the window is left', async () => {
  const game = await enterWorld();
  // Enough to lift the city from level 10 to 11, as the texts below show.
  gainCityExp(game.server, 400);
  await game.run(500);
  // The window doesn't open at once: half a second after the rise it is still missing.
  expect(game.find(MainCityUpgradePanel)).toBe(null);
  await game.run(2000);
  expect(game.texts()).toEqual(
    expect.arrayContaining(['主城等级：10', '11', '武将等级上限：80', '强化等级上限：30', '33', 'x55']),
  );
  expect(manager().mainCityUpgradeIsShow).toBe(true);
  await game.tap('领取奖励');
  await game.until(() => game.texts().some((text) => /元宝.*55/.test(text)), 'the award');
  // The 55 of the award on top of 20,000.
  expect([RoleManager.selfPlayerVo.goldCoin, manager().mainCityUpgradeIsShow]).toEqual([20_055, false]);

  // Leads to level 12, whose award is 60: 20,055 becomes 20,115. This time nothing delays the
  // window, so it is expected without any run.
  gainCityExp(game.server, 1100);
  expect(game.find(MainCityUpgradePanel)).not.toBe(null);
  // Leaves the window without its button, and the award must still come.
  PopPanelManager.closeAll();
  await game.until(() => RoleManager.selfPlayerVo.goldCoin === 20_115, 'the second award');
});

test('news that lay below another window when all of them closed is told in the city, once', async () => {
  const game = await enterWorld();
  // A second piece of news, which must survive the closing as well.
  GetRewardTipsPanel.show([{ tid: MoneyId.GOLD_COIN, count: 7 }]);
  gainCityExp(game.server, 400);
  await game.until(() => game.find(MainCityUpgradePanel), 'the new level');
  // The bag covers the news, so the player can't have read it when everything closes.
  PopPanelManager.creatPanel('bag.BagView', true);
  PopPanelManager.closeAll();
  await game.run(100);
  // An unseen level-up must not be claimed, so the server has received no command yet.
  expect([PopPanelManager.hasOpenView(), game.server.sentOf(C_MAIN_CITY_UPGRADE_AWARD)]).toEqual([false, []]);

  // A further rise joins the one that was put off: the window counts from 10 to 12, not from 11.
  gainCityExp(game.server, 1100);
  await game.run(1000);
  expect(game.texts()).toEqual(expect.arrayContaining(['主城等级：10', '12']));
  await game.tap('领取奖励');
  // The reward returns only after the level-up was claimed, and the offer in turn waits for the
  // reward to be closed.
  await game.until(() => game.texts().includes('x7'), 'the reward');
  game.find(GetRewardTipsPanel)!.close();
  await game.until(() => game.texts().includes('11级礼包'), 'the offer for the new level');
  PopPanelManager.closeAll();
  // Long enough for either window to come back if it were still remembered.
  await game.run(8000);
  expect(game.find(MainCityUpgradePanel) ?? game.find(GetRewardTipsPanel)).toBe(null);
});

test('rises wait for a quiet moment and are shown as one, also one that came while the connection was lost', async () => {
  const game = await enterWorld();
  // Two obstacles are set up, a fight and the offline income. Ending the fight alone must not
  // bring up the window.
  MainCityPanelController.getInstance().onFightStateChange(true);
  GameDispatcher.send(EventName.OUTLINE_PANEL_CHANGE_SHOW, true);
  for (const gain of [400, 1100]) gainCityExp(game.server, gain);
  MainCityPanelController.getInstance().onFightStateChange(false);
  await game.run(2000);
  expect(game.find(MainCityUpgradePanel)).toBe(null);
  GameDispatcher.send(EventName.OUTLINE_PANEL_CHANGE_SHOW, false);
  // As after a battle, which leads back to the window from which the player came.
  PopPanelManager.creatPanel('bag.BagView', true);
  await game.run(1500);
  // The level-up must lie above the bag, not below it.
  expect(game.find(MainCityUpgradePanel)?.isOnTop).toBe(true);
  // Both rises in one window: 55 for level 11 and 60 for level 12 make 115.
  expect(game.texts()).toEqual(expect.arrayContaining(['主城等级：10', '12', 'x115']));
  await game.tap('领取奖励');

  game.server.drop();
  // The client can't hear of this rise while it is cut off, so it must notice the higher level
  // after it has connected again.
  gainCityExp(game.server, 1200);
  await game.until(() => game.texts().includes('x65'), 'the level that was reached meanwhile');
  expect(game.texts()).toEqual(expect.arrayContaining(['主城等级：12', '39']));
  // Another loss of connection, now with the window open, must not take the unclaimed award off
  // the screen.
  game.server.drop();
  await game.run(5000);
  expect(game.texts()).toContain('x65');
});

test('a rise that waits for the offline income to be read doesn’t follow the player to the login', async () => {
  const game = await enterWorld();
  OutLineManager.getInstance().outLinePanelIsShow = true;
  PopPanelManager.creatPanel('outLine.OutLinePanel', true);
  gainCityExp(game.server, 400);
  await game.run(500);
  // Makes sure that a level-up really waits, since otherwise the empty screen below would prove
  // nothing.
  expect(manager().gIsUpgrade).toBe(true);
  LoginContoller.getInstance().refreshWebToLogin2();
  await game.run(500);
  expect(PopPanelManager.hasOpenView()).toBe(false);
});

test('listeners see all new values, the platform hears only of rises, and the next account begins anew', async () => {
  const game = await enterWorld();
  const info = manager().mainCityInfoVo;
  const seen: number[][] = [];
  const reports: number[] = [];
  // Reads all three values inside the listener. If the event were sent before the last one was
  // stored, an old number would turn up in `seen`.
  info.addEventListener(MainCityInfoVo.MAINCITY_EXP_CHANGE, () => {
    seen.push([info.mainCityLevel, info.currentExp, info.totalExp]);
  });
  GameDispatcher.getInstance().addEventListener(
    WebInterfaceUtil.EVENT_CALL_SDK_ROLEINFO_REPORT,
    ({ data }: LumEvent<number>) => {
      reports.push(data);
    },
  );
  // A fall from level 10 to 9 updates the values but is neither celebrated nor reported.
  game.server.send(M_MAIN_CITY_PANEL, { mainCityLevel: 9, currentExp: 600, totalExp: 900 });
  expect([manager().gIsUpgrade, reports]).toEqual([false, []]);
  game.server.send(M_MAIN_CITY_PANEL, { mainCityLevel: 10, currentExp: 5, totalExp: 1000 });
  expect(reports).toEqual([ChangeReportType.LEVEL_UP]);
  // One entry for each message, so a message with several changed values calls the listener just
  // once.
  expect(seen).toEqual([
    [9, 600, 900],
    [10, 5, 1000],
  ]);

  game.find(MainCityUpgradePanel)?.close();
  // Holds back the rise to 11, so that it is still waiting when the game is cleared.
  GameDispatcher.send(EventName.CAPITALATE_VIEW_CHANGE_SHOW, true);
  game.server.send(M_MAIN_CITY_PANEL, { mainCityLevel: 11 });
  GameDispatcher.send(EnterGameEventName.CLEAR_GAME);
  // Asks for the waiting level-up, which the clearing must have dropped.
  GameDispatcher.send(EventName.OPEN_MAIN_CITY_UPGRADE_PANEL);
  expect(game.find(MainCityUpgradePanel)).toBe(null);
  // Listeners stay attached to this object, so it must be emptied and not replaced.
  expect(manager().mainCityInfoVo).toBe(info);
  expect([info.mainCityLevel, game.server.sentOf(C_MAIN_CITY_UPGRADE_AWARD).length]).toEqual([0, 1]);
});

test('the reward of a new level that was claimed without a connection comes after the next one', async () => {
  const game = await enterWorld();
  game.server.gm('set level 11');
  await game.until(() => game.find(MainCityUpgradePanel));
  game.server.drop();
  game.find(MainCityUpgradePanel)!.close();
  // The claim can't go out while the connection is lost. It must be kept and sent later.
  expect(game.server.sentOf(C_MAIN_CITY_UPGRADE_AWARD)).toEqual([]);
  await game.until(() => game.server.sentOf(C_MAIN_CITY_UPGRADE_AWARD).length, 'the claim');
  await game.run(300);
  // The award has come, so it isn't asked for again after a reconnection.
  game.server.drop();
  await game.run(8000);
  expect(game.server.sentOf(C_MAIN_CITY_UPGRADE_AWARD)).toHaveLength(1);
});

test('the training ground fills the store of hero experience, at the rate that the player is told', async () => {
  const game = await enterWorld();
  // Taken before the harvest, since the store need not start empty.
  const before = game.server.player.heroExp.value;
  GameDispatcher.send(EventName.SEND_PRODUCTION_RATE_CMD);
  GameDispatcher.send(EventName.REQUEST_GET_PRODUCT_AWARD);
  await game.run(100);
  const rates = [PRODUCE_TYPE.TRAIN, PRODUCE_TYPE.FOOD].map((kind) => RoleManager.getInstance().getProduceRate(kind));
  // The store is a text, so the expected sum is turned into one too. It grows by 600, the same
  // number as the training rate.
  expect([StoreHeroExpManager.getInstance().storeHeroExp, ...rates]).toEqual([`${before + 600}`, 600, 3600]);
});
