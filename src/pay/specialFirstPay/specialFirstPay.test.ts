/*
 * Plays the special first payment in a test game, from the greeting to the sale of the last pack.
 * Each test starts its own game, brings about a state through the server or the fight flag, lets
 * the game run and then looks for windows. An expected window is awaited with `until`, while one
 * that must stay away is checked after a fixed run, so the order of steps carries the meaning.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { FightManager } from '#fight/data/FightManager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { MainCityMapSelectItem } from '#maincity/building/MainCityMapSelectItem';
import { MainUI } from '#maincity/hud/MainUI';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { MainCityUpgradePanel } from '#maincity/level/MainCityUpgradePanel';
import { enterWorld, playGame, startClient } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { takePayments } from '#test/game/takePayments';
import type { PopPanel } from '#ui/window/PopPanel';
import { NewDailyFirstPayView } from '../dailyFirstPay/NewDailyFirstPayView';
import { FirstPayView } from '../firstPay/FirstPayView';
import { SpecialFirstPayMainView } from './SpecialFirstPayMainView';

// 60 and 59 lie on the two sides of the limit that decides which window comes second.
test.each<[totalPay: number, Second: new () => PopPanel]>([
  [60, NewDailyFirstPayView],
  [59, FirstPayView],
])('who has paid %i gold is greeted with two windows, one after the other, and once', async (totalPay, Second) => {
  const game = new TestGame();
  startClient(game);
  Object.assign(game.server.player, { totalPay });
  await playGame(game);
  // The flag holds the greeting back: nothing may open during the run that follows, and the offers
  // come once it is cleared.
  FightManager.getInstance().isFight = true;
  await game.run(3000);
  expect(game.find(SpecialFirstPayMainView)).toBeNull();
  FightManager.getInstance().isFight = false;
  await game.until(() => game.find(SpecialFirstPayMainView), 'the offers');
  expect(game.find(Second)).toBeNull();
  await game.tap(game.find(SpecialFirstPayMainView)!.gBtnLeave);
  await game.until(() => game.find(Second), 'the second window');

  game.find(Second)!.close();
  // Asks for the greeting again after both windows are closed. The player has had it, so neither
  // may return.
  GameDispatcher.send(EventName.OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW);
  await game.run(3000);
  expect([game.find(SpecialFirstPayMainView), game.find(Second)]).toEqual([null, null]);
});

test('each pack is sold once, also as the lifetime card, and the icon goes with the last', async () => {
  const game = await enterWorld({ gm: true });
  const asked = takePayments(game);
  const hasIcon = () => !!game.find(SceneTopIconBarView)!.getSceneIcon(SystemIconID.SPECIAL_FIRST_PAY);
  const dismiss = async () => {
    await game.until(() => game.texts().includes('点击任意处继续'), 'the goods');
    await game.run(1000);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  // This purchase goes around the windows, yet it must count as the 98 pack: tapping that price
  // afterwards gives the sold-out text and asks for no payment. The icon stays, since three packs
  // are left.
  game.server.gm('pay 47 1');
  await dismiss();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.SPECIAL_FIRST_PAY);
  await game.run(600);
  await game.tap('￥98');
  await game.run(300);
  await game.tap('98元');
  await game.run(600);
  expect([game.texts().includes('该礼包已售罄'), asked, hasIcon()]).toEqual([true, [], true]);
  // Panels are numbered from 1, so index 0 opens panel 1 at 6元 and index 2 opens panel 3 at 68元.
  // The third sale takes the icon away.
  for (const [i, price] of ['6元', '30元', '68元'].entries()) {
    GameDispatcher.send(EventName.OPEN_SPECIAL_FIRST_PAY_AWARD_PANEL, i + 1);
    await game.run(300);
    await game.tap(price);
    await dismiss();
  }
  expect([asked.length, hasIcon()]).toEqual([3, false]);
});

test('the offers come when the city has risen to their level, after the celebration', async () => {
  const game = await enterWorld({ start: 'new', gm: true });
  game.server.gm('set level 5');
  await game.until(() => game.find(MainCityUpgradePanel), 'the celebration');
  // Reaching the level isn't enough while the celebration is open; its reward has to be claimed
  // first.
  await game.run(3000);
  expect(game.find(SpecialFirstPayMainView)).toBeNull();
  await game.tap('领取奖励');
  // They wait while a menu is open, since they would cover it.
  const more = game.find(MainUI)!.gBtnMoreControl;
  await game.tap(more);
  await game.run(5000);
  expect(game.find(SpecialFirstPayMainView)).toBeNull();
  await game.tap(more);
  // With the first menu closed again, this move brings up MainCityMapSelectItem, which must hold
  // the offers back as well until it is hidden.
  GameDispatcher.send(EventName.MOVE_TO_BUILD_BY_TASK, [MainCityMapId.MAINCITY]);
  await game.run(5000);
  expect([game.find(SpecialFirstPayMainView), game.find(MainCityMapSelectItem)]).toEqual([null, expect.anything()]);
  MainCityMapSelectItem.getInstance().hide();
  await game.until(() => game.find(SpecialFirstPayMainView), 'the offers');
});

test('who rises to the level of the first payment before he is greeted is offered it once', async () => {
  const game = new TestGame();
  startClient(game, { start: 'new', gm: true });
  await playGame(game);
  FightManager.getInstance().isFight = true;
  // Lets the first payment open at level 5, which the city is about to reach, so both its opening
  // and the greeting could offer the same window. The fight flag delays the greeting until the
  // level has risen.
  Object.assign(SystemOpenManager.getInstance().getSystempOpenConfigVo(SystemIconID.FIRST_PAY_ICON)!, { level: 5 });
  await game.run(1000);
  game.server.gm('set level 5');
  await game.run(1000);
  FightManager.getInstance().isFight = false;
  await game.until(() => game.find(MainCityUpgradePanel), 'the celebration');
  await game.run(1000);
  await game.tap('领取奖励');
  await game.until(() => game.find(SpecialFirstPayMainView), 'the offers');
  await game.tap(game.find(SpecialFirstPayMainView)!.gBtnLeave);
  await game.until(() => game.find(FirstPayView), 'the first payment');
  game.find(FirstPayView)!.close();
  // Leaves time for a second offer of the same window, which must not come.
  await game.run(6000);
  expect(game.find(FirstPayView)).toBeNull();
});
