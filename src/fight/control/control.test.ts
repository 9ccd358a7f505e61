/*
 * Plays battles through the running client against a test server and checks how they begin, end
 * and hand the screen back. All tests but the one about backgrounds start with begin, which swaps
 * the battle map for a silent screen and stubs the city mode's win view and way back. A test then
 * sends dispatcher events or server messages, lets time pass with game.run, and reads shared
 * singletons such as FightManager. Replies arrive while that time runs, so a check that depends on
 * one has to come after it.
 */
import { expect, test, vi } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { nativeSdkLoginSuccess } from '#boot/page/nativeLogin';
import { page } from '#boot/page/page';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { Container } from '#engine/display/Container';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { MapManager } from '#pve/campaign/data/MapManager';
import { liveFight, seriesFight } from '#sandbox/game/battle/makeBattle';
import { quickFight } from '#sandbox/game/battle/showFights';
import { refuse } from '#sandbox/game/refusal';
import { BattleLogs } from '#sandbox/game/report/battleLogs';
import { answer } from '#test/game/otherFeatures';
import { enterWorld, playGame } from '#test/game/startClient';
import { PopPanel } from '#ui/window/PopPanel';
import { FightType, NO_FIGHT } from '../data/enums';
import { FightManager } from '../data/FightManager';
import { FightMapEvent, type FightScreen } from '../data/FightScreen';
import { FightVo } from '../data/FightVo';
import { backgroundOf, fightModeOf } from '../data/fightModes';
import { fightQuestions } from '../data/fightQuestions';
import { M_CITY_ATTACK, M_FIGHT_DATA_LIST } from '../data/messages';
import { C_CITY_ATTACK } from '../modes/city/messages';
import { FightPlayBackWinView } from '../result/FightPlayBackWinView';
import { FightResultFailView } from '../result/FightResultFailView';
import { FightTimeOut } from '../time/FightClock';
import { FightController } from './FightController';

/** A battle screen that plays nothing, and ends when the test calls `end`. */
class Screen extends Container implements FightScreen {
  /**
   * Keeps growing for a whole test, since reset leaves it alone, so its length counts the battles
   * played so far.
   */
  readonly played: FightVo[] = [];
  /** Whether the battle's pictures are still being loaded. */
  isLoading = false;
  private fight: FightVo;

  create(fight: FightVo): void {
    this.fight = fight;
    // The scene changes before READY goes out, so listeners that start the playback already find
    // the fight map as the current scene.
    SceneManager.getInstance().sceneId = Scene_Type.FIGHT_MAP;
    // While isLoading is set, the test has to send READY itself, which holds the battle between
    // create and play.
    if (!this.isLoading) this.dispatchEventWith(FightMapEvent.READY);
  }

  play(): void {
    this.played.push(this.fight);
  }

  reset(): void {}

  end(): void {
    this.dispatchEventWith(FightMapEvent.PLAY_END, false, this.fight);
  }
}

/**
 * Enters the world first, because the stubbed replies go through the running game's server.
 */
async function begin() {
  const game = await enterWorld();
  const screen = new Screen();
  const view = Object.assign(new PopPanel(), { isEnterNext: false });
  const returnTo = vi.fn();
  const showWin = () => {
    // The same panel serves each win, so view.isPop tells whether the last result is still on the
    // screen.
    view.open();
    return view;
  };
  answer(fightQuestions, { makeMap: () => screen });
  answer(fightModeOf(FightType.FIGHT_CITY), { showWin, returnTo });
  const sendFight = () => game.server.send(M_CITY_ATTACK, liveFight(quickFight(game.server), FightType.FIGHT_CITY));
  // A city attack is answered with a battle made for that request. Tests may replace this answer
  // again, to refuse or to stay silent.
  game.server.instead(C_CITY_ATTACK, sendFight);
  // The 500 ms let the reply arrive and, unless the screen is still loading, the playback start.
  const attack = async () => {
    GameDispatcher.send(EventName.ATTACK_CITY, { embattleId: 1, cityId: 101 });
    await game.run(500);
  };
  return { game, screen, view, returnTo, attack, manager: FightManager.getInstance() };
}

test('a battle takes the screen, and its result view hands it back, unless another battle follows', async () => {
  const { screen, view, returnTo, attack, manager } = await begin();
  const exits: unknown[] = [];
  // Reads the type while the event is being delivered: listeners can still tell which fight has
  // ended, although fightType is NO_FIGHT once the close is done.
  GameDispatcher.getInstance().addEventListener(EventName.EXIT_FIGHT, ({ data }) =>
    exits.push([data, manager.fightType]),
  );
  await attack();
  expect([screen.played.length, LoadingView.isShow, GameManager.getInstance().isFight]).toEqual([1, false, true]);

  // The next battle closes the result view of the last one.
  screen.end();
  await attack();
  expect([screen.played.length, view.isPop, exits]).toEqual([2, false, []]);

  screen.end();
  view.close();
  expect(exits).toEqual([[true, FightType.FIGHT_CITY]]);
  expect([manager.fightType, manager.isFight, GameManager.getInstance().isFight]).toEqual([NO_FIGHT, false, false]);
  expect([SceneManager.getInstance().inMainCityMap(), returnTo.mock.calls.length]).toEqual([true, 1]);

  await attack();
  screen.end();
  // With isEnterNext set, closing the view leads on to another battle, so returnTo keeps the
  // single call from the first close.
  view.isEnterNext = true;
  view.close();
  expect(returnTo).toHaveBeenCalledOnce();
});

test('a replay ends as its side sees it, and leads back to where it was asked for', async () => {
  const { game, screen, returnTo } = await begin();
  const origin = vi.fn();
  const { all } = game.server.state(BattleLogs);
  const { fightId } = all.find(({ result }) => !result)!;
  // On a slow line the player may ask for another one before the first has come.
  GameDispatcher.send(EventName.REQUEST_FIGHT_REPLAY, { fightId: all.find((log) => log.fightId !== fightId)!.fightId });
  GameDispatcher.send(EventName.REQUEST_FIGHT_REPLAY, { fightId, isDefence: true, returnTo: origin });
  await game.run(500);
  screen.end();
  await game.run(100);
  // The fight has isWin true, but the replay was asked for from the defending side. openResultView
  // then compares true !== true and takes the defeat branch, so no win view may be open.
  expect([screen.played[0].isWin, game.find(FightPlayBackWinView)]).toEqual([true, null]);
  const defeat = game.find(FightResultFailView);
  expect(origin).not.toHaveBeenCalled();
  // If the defeat view were missing, nothing would be closed here and origin would stay uncalled,
  // which the next check catches.
  defeat?.close();
  expect([origin.mock.calls.length, returnTo.mock.calls.length]).toEqual([1, 0]);
});

test('a battle of any mode lies in the land of the campaign city that it names', async () => {
  await enterWorld();
  // With NO_FIGHT as the type, the scene id has to decide: 0 falls back to land 1, and city 201
  // gives land 2.
  const landOf = (sceneId: number) => backgroundOf(Object.assign(new FightVo(), { fightType: NO_FIGHT, sceneId }));
  expect([landOf(0), landOf(201)]).toEqual([1, 2]);
});

test('a city is defended by its guard in a battle of any mode, and whoever attacks without a name is the player', async () => {
  const { game, manager } = await begin();
  const { name } = RoleManager.selfPlayerVo;
  const outcome = quickFight(game.server);
  // City 101 comes with a type other than FIGHT_CITY, so the guard has to be found by the city and
  // not by the mode.
  game.server.send(M_CITY_ATTACK, liveFight(outcome, FightType.CONQUER_BATTLE, 101));
  const guard = HeroManager.getInstance().getHeroConfigData(MapManager.getInstance().getCityData(101)!.heroId)!;
  expect([manager.gfightVo?.attName, manager.gfightVo?.defName]).toEqual([name, guard.name]);

  // An empty atkName makes updateFightDataList fall back to the player's own name, whether or not
  // the mode names its attackers.
  game.server.send(M_FIGHT_DATA_LIST, { list: [{ ...seriesFight(outcome, FightType.FIGHT_HEGEMONY), atkName: '' }] });
  expect(manager.fightVoArray[0].attName).toBe(name);
});

test('an attack from which no battle follows holds nothing back', async () => {
  const { game, attack, manager } = await begin();
  // There is no city in this event, and the flag has to be down at once, before any time has
  // passed.
  GameDispatcher.send(EventName.ATTACK_CITY);
  expect(manager.isFight).toBe(false);

  game.server.instead(C_CITY_ATTACK, () => refuse());
  await attack();
  expect(manager.isFight).toBe(false);

  // The awaited message does come, but setSeries returns on an empty list before it begins a
  // fight, so the flag must still be cleared.
  game.server.instead(C_CITY_ATTACK, () => game.server.send(M_FIGHT_DATA_LIST, { list: [] }));
  FightController.getInstance().awaitFight(attempt(C_CITY_ATTACK, { id: 101, fightId: 1 }).until(M_FIGHT_DATA_LIST));
  await game.run(100);
  expect(manager.isFight).toBe(false);

  // A silent server leaves the request pending, which shows that the flag really is up in the
  // meantime. Losing the connection then has to lower it.
  game.server.instead(C_CITY_ATTACK, () => {});
  await attack();
  expect(manager.isFight).toBe(true);
  game.server.drop();
  await game.run(100);
  expect(manager.isFight).toBe(false);
});

test('the loading screen of a battle outlasts a reconnection', async () => {
  const { game, screen, attack } = await begin();
  screen.isLoading = true;
  await attack();
  game.server.drop();
  await game.run(200);
  await game.until(() => GameManager.getInstance().isGotPlayerData, 'the connection');
  await game.run(1000);
  // The reconnection neither leaves the fight map nor closes the loading view, which goes on
  // waiting for READY.
  expect([SceneManager.getInstance().inFightMap(), LoadingView.isShow]).toEqual([true, true]);
  screen.dispatchEventWith(FightMapEvent.READY);
  await game.run(500);
  expect([screen.played.length, LoadingView.isShow]).toEqual([1, false]);
});

test('series and replays go on with their next fight, and what was skipped of them follows no other', async () => {
  const { game, screen, attack, manager } = await begin();
  game.server.gm('fight series');
  await game.run(500);
  // Counts the first fight as over. checkIsMultiFight then tests 1 + 1 against the length, so its
  // true result means that at least a third fight is left unplayed when the replay comes.
  manager.fightNum++;
  GameDispatcher.send(EventName.MULTI_FIGHT_ENTER_NEXT);
  expect([screen.played.map(({ isWin }) => isWin), manager.checkIsMultiFight()]).toEqual([[true, false], true]);

  game.server.gm('fight replay');
  await game.run(500);
  // Beginning the replay has emptied the series, and 0 + 1 < 0 is false. The replay queue still
  // holds a fight after the first was taken from it.
  expect([manager.checkIsMultiFight(), manager.checkIsWarfareMapMultiFight()]).toEqual([false, true]);
  GameDispatcher.send(EventName.ENTER_NEXT_FIGHT);
  await game.run(1500);
  expect(screen.played.slice(2).map(({ isFightReplay }) => isFightReplay)).toEqual([true, true]);
  expect([manager.checkIsWarfareMapMultiFight(), LoadingSceneView.getInstance().isFinish]).toEqual([false, true]);

  GameDispatcher.send(EventName.REQUEST_FIGHT_REPLAY, { fightId: '1' });
  await game.run(500);
  await attack();
  // Two fights of the series, two of the first replay, the requested replay and the attack make
  // six. Beginning the attack empties the queue, so no replay can follow it.
  expect([screen.played.length, manager.dequeueReplayFightVo()]).toEqual([6, null]);
});

test('the speed needs its level, paces the playback and outlives a logout, which ends the battle', async () => {
  const { game, screen, returnTo, attack, manager } = await begin();
  await attack();
  // RATE_LEVELS asks for main city level 12 at speed 3, so the request ends in a text and the rate
  // stays 1.
  GameDispatcher.send(EventName.CHANGE_FIGHT_PLAY_RATE, 3);
  await game.run(300);
  expect(manager.rate).toBe(1);
  expect(game.texts()).toContain(LanguageUtil.getLanguage(7002));

  GameDispatcher.send(EventName.CHANGE_FIGHT_PLAY_RATE, 2);
  const due = vi.fn();
  // At speed 2, 600 ms of real time are 1200 ms of playback time: the timer of 1000 has fired and
  // the one of 1400 hasn't.
  for (const delay of [1000, 1400]) FightTimeOut.setTimeout(due, null, delay);
  await game.run(600);
  expect(due).toHaveBeenCalledOnce();

  screen.end();
  // The same user logs in again while the battle's result is still open.
  nativeSdkLoginSuccess(JSON.stringify({ uid: page.parameters?.user_name, key: '' }));
  await playGame(game);
  await game.run(1000);
  expect([manager.rate, manager.isFight, screen.parent]).toEqual([2, false, null]);
  expect(SceneManager.getInstance().inMainCityMap()).toBe(true);
  // The timer of 1400 had only 200 ms of playback left, so a single call proves that it was
  // dropped with the battle. The mode's way back is skipped too.
  expect([due.mock.calls.length, returnTo.mock.calls.length]).toEqual([1, 0]);
});
