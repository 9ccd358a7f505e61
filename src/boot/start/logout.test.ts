/*
 * Plays into a running game, logs in again through the host's callback without logging out, and
 * checks what is left of the last session: windows, answers, player data, the connection and
 * sounds. Another test covers the message for an error from the server. The tests drive the client
 * through the simulated server and let time pass with game.run, so a check holds only for what has
 * happened by then.
 */
import { expect, test, vi } from 'vitest';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameSocket } from '#core/wire/GameSocket';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { BagManager } from '#items/bag/BagManager';
import { BagView } from '#items/bag/BagView';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { liveFight } from '#sandbox/game/battle/makeBattle';
import { quickFight } from '#sandbox/game/battle/showFights';
import { enterWorld, playGame } from '#test/game/startClient';
import { AlertII } from '#ui/alert/AlertII';
import { Silenced } from '#ui/alert/Silenced';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { network } from '../page/http';
import { nativeSdkLoginSuccess } from '../page/nativeLogin';
import { page } from '../page/page';

const QUESTION = NoAlertType.UPGRADE_BUILD_GOLD_COMPLETE;

test('a login without a logout ends the connection, and all that the last player saw, had or had agreed to', async () => {
  const game = await enterWorld();
  const city = MainCityManager.getInstance();
  const level = city.getMainCityLv();
  const goOn = vi.fn();
  GameDispatcher.send(EventName.OPEN_BAG_VIEW);
  // Both panels and the question below share one callback, so a single check at the end shows that
  // closing them never counted as the player's consent.
  for (const count of [1, 2]) GetRewardTipsPanel.show([{ tid: MoneyId.GOLD_COIN, count }], goOn);
  AlertII.ask('花费元宝？', goOn);
  Silenced.getInstance().add(QUESTION);
  city.buildGoldUpgradeTodayNoTips = true;
  const { userId } = RoleManager.selfPlayerVo;
  const reports: (string | undefined)[] = [];
  const { fetch } = network;
  network.fetch = (url, ...rest) => {
    // Takes the player's id out of an encoded URL, where %3D stands for the equals sign:
    // "player_id%3D42%26" gives "42", since \w stops at the next percent sign. A URL without an id
    // adds undefined.
    reports.push(/player_?id%3D(\w*)/i.exec(url)?.[1]);
    return fetch(url, ...rest);
  };
  WebInterfaceUtil.callDispatchBugLog('before');
  // splice(0) also empties the list, so the check after the second login sees new requests only.
  expect(reports.splice(0)).toEqual([userId]);

  nativeSdkLoginSuccess(JSON.stringify({ uid: page.parameters?.user_name, key: '' }));
  await game.run(100);
  WebInterfaceUtil.callDispatchBugLog('after');
  // Requests without an id are dropped and repeated ids merge. The check therefore needs at least
  // one report with an id, and fails if any still names the last player.
  expect(new Set(reports.filter((id) => id))).toEqual(new Set(['0']));
  expect(GameSocket.getInstance().connected).toBe(false);
  expect([BagManager.getInstance().getPropListByTabType(1), city.buildings]).toEqual([[], []]);

  // Entering the game again shows that the old windows don't come back with it, and that the city
  // is filled anew: its level is the same as before.
  await playGame(game);
  await game.run(1000);
  expect([game.find(BagView), game.find(AlertII), game.find(GetRewardTipsPanel)]).toEqual([null, null, null]);
  expect(goOn).not.toHaveBeenCalled();
  expect([Silenced.getInstance().has(QUESTION), city.buildGoldUpgradeTodayNoTips]).toEqual([false, false]);
  expect(city.getMainCityLv()).toBe(level);
  expect(city.getMainCityMapConfigVoById(city.buildings[0].buildID)).not.toBeNull();
});

test('the player is told why the server has refused', async () => {
  const game = await enterWorld();
  const textId = 1000798;
  // The expected text is looked up with the same id that the server sends, so the test doesn't
  // depend on the wording.
  game.server.send(M_SYSTEM_ERROR, { cmdId: 1, textId });
  await game.run(300);
  expect(game.texts()).toContain(LanguageUtil.getLanguage(textId));
});

test('who logs in anew out of a battle on the world map no longer hears the world', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  await game.until(() => SceneManager.getInstance().inWarWorldMap(), 'the world map');
  game.server.send(M_CITY_ATTACK, liveFight(quickFight(game.server), FightType.FIGHT_CITY));
  await game.run(3000);
  nativeSdkLoginSuccess(JSON.stringify({ uid: page.parameters?.user_name, key: '' }));
  await game.run(9000);
  // The keys are joined into one string, so one pattern covers all sounds that are playing. If
  // none is playing, the string is empty and the check passes.
  expect([...SoundDataManager.getInstance().gPlayingDic.keys()].join()).not.toMatch(/world|city|fight/);
});
