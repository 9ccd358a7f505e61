/*
 * Plays the start of the client from `Main` up to the running game, against a simulated server and
 * a simulated clock. The tests change what surrounds the client, such as the device, the host, the
 * speed of the line or the connection, and then watch events, spies and the texts on the stage.
 * Platform calls are replaced by spies, and answers that must come late are held back in promises
 * or lists until the test releases them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { GameManager } from '#core/state/GameManager';
import { FontManager } from '#core/text/FontManager';
import { ResourceManager } from '#engine/res/ResourceManager';
import { AppLife } from '#engine/time/AppLife';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { liveFight } from '#sandbox/game/battle/makeBattle';
import { quickFight } from '#sandbox/game/battle/showFights';
import { fetchContent } from '#test/game/network';
import { enterGame, openPage } from '#test/game/openPage';
import { enterWorld, playGame, startClient, tapOn } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { ChangeReportType } from '../host/ChangeReportType';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { platform_Id } from '../host/platform_Id';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoadingView } from '../loading/LoadingView';
import { LoginMusic } from '../login/LoginMusic';
import { ProtocolView } from '../login/ProtocolView';
import { page } from '../page/page';
import { Main } from './Main';

/**
 * Counts from this call on, so it must be called before the start that matters. The result is a
 * function because the number still changes afterwards.
 */
function countStarts(): () => number {
  let starts = 0;
  GameDispatcher.getInstance().addEventListener(EventName.GAME_START, () => starts++);
  return () => starts;
}

// The stubbed `navigator` and `miniGameHost` are global and would otherwise decide how the
// following tests run.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// The first row restarts with the default of 900,001 ms. Each other row changes one condition, and
// exactly 900,000 ms is not yet long enough.
test.each([
  { device: 'Android', restarts: true },
  { device: 'Android', away: 900_000, restarts: false },
  { device: 'Android', started: false, restarts: false },
  { device: 'Android', host: GAME_APP_TYPE.WEB_PAGE, restarts: false },
  { device: 'Windows', restarts: false },
])('who comes back after long begins anew where the app can: %o', async (situation) => {
  const { device, away = 900_001, started = true, host = GAME_APP_TYPE.APP, restarts } = situation;
  vi.stubGlobal('navigator', { userAgent: device });
  const restart = vi.spyOn(WebInterfaceUtil, 'callNativeAppRestart').mockReturnValue();
  const game = new TestGame();
  startClient(game);
  const heard: unknown[] = [];
  const bus = GameDispatcher.getInstance();
  // The role report is recorded by its data, the kind of report. Pause and resume are expected
  // without data, so their event names are recorded.
  for (const type of [EventName.GAME_PAUSE, EventName.GAME_RESUME, WebInterfaceUtil.EVENT_CALL_SDK_ROLEINFO_REPORT]) {
    bus.addEventListener(type, ({ data }: LumEvent) => heard.push(data ?? type));
  }
  GameManager.getInstance().isGameStart = started;
  page.gameAppType = host;

  AppLife.getInstance().inBackground = true;
  expect(game.engine.clock.paused).toBe(device === 'Android');
  // The time away is added by hand, because the clock is paused on Android.
  game.engine.clock.now += away;
  AppLife.getInstance().inBackground = false;
  expect(game.engine.clock.paused).toBe(false);
  expect(restart).toHaveBeenCalledTimes(restarts ? 1 : 0);
  // The report of leaving depends on the device alone, so it is also expected in the Android rows
  // that don't restart.
  const leaving = device === 'Android' ? [ChangeReportType.EXIT_SERVER] : [];
  expect(heard).toEqual([EventName.GAME_PAUSE, ...leaving, EventName.GAME_RESUME]);
});

test('in the app the player is asked to log in at the platform, until he has', async () => {
  const game = new TestGame();
  openPage(game, { app: true });
  page.nativeLoginComplete = false;
  const login = vi.spyOn(WebInterfaceUtil, 'callNativeSdkLogin').mockReturnValue();
  game.engine.stage.addChild(new Main());
  await game.until(() => GameManager.getInstance().isLoadedThemeConfig);
  // The tap lands on the cover of `GameStartView`, whose listener asks the platform for its login.
  await game.tap('点击登录');
  expect(login).toHaveBeenCalledWith('appLoginBtnClickHandler');
  page.nativeLoginComplete = true;
  enterGame();
  await game.run(500);
  await tapOn(game);
  await game.run(1000);
  expect(game.texts().join()).not.toContain('点击登录');
});

test('on a slow line the login has its pictures before its music, and the font is loaded in the game', async () => {
  // The faked entry says that `main.js` took five seconds to load, which makes the line count as
  // slow.
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ name: 'main.js', duration: 5000 }] as never);
  const loadFont = vi.spyOn(FontManager.prototype, 'setFontByCSSStyle').mockReturnValue();
  const loadSound = vi.spyOn(SoundDataManager.prototype, 'loadSound').mockReturnValue();
  const game = new TestGame();
  startClient(game);
  new LoginMusic().startMusicSound();
  // Asking for the music must not load it at once. It is awaited next, and the font only after the
  // game has been entered.
  expect([loadFont, loadSound].some(({ mock }) => mock.calls.length)).toBe(false);
  await game.until(() => loadSound.mock.calls.length, 'the music');
  await playGame(game);
  await game.until(() => loadFont.mock.calls.length, 'the font');
});

test('the game starts once, even if the platform reports the skins again', async () => {
  const game = new TestGame();
  // Keeps the callbacks of the requests for the skins, so that the test decides when each is
  // answered.
  const waiting: (() => void)[] = [];
  vi.stubGlobal('miniGameHost', { loadTheme: (done: () => void) => void waiting.push(done) });
  game.server.world.createRole('刘备', 1);
  openPage(game);
  page.windowLocationStr = `pf_id=${platform_Id.WEIXIN}`;
  game.engine.stage.addChild(new Main());
  const starts = countStarts();
  enterGame();
  await game.until(() => game.find(ProtocolView), 'the consent');
  await game.run();
  await tapOn(game);
  await game.until(() => waiting.length, 'the request for the skins');
  waiting.shift()?.();
  await playGame(game);
  // Further requests are answered only now, when the game is running. The count must stay at one.
  for (const done of waiting) done();
  await game.run(500);
  expect(starts()).toBe(1);
});

test.each([
  ['a battle that is still being loaded stays covered', true],
  ['the campaign gives way to the city', false],
])('after a reconnection %s, and the loading screen goes', async (_, isBattle) => {
  const game = await enterWorld({ start: 'late' });
  // Called after the world was entered, so that only the start after the reconnection is counted.
  const starts = countStarts();
  let come = () => {};
  const line = new Promise<void>((resolve) => {
    come = resolve;
  });
  // From here on every file waits for `come()`, which keeps the battle in its loading state across
  // the reconnection.
  ResourceManager.getInstance().setFetch((url) => line.then(() => fetchContent(url)));
  if (isBattle) game.server.send(M_CITY_ATTACK, liveFight(quickFight(game.server), FightType.FIGHT_CITY));
  else GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await game.run(500);
  expect(LoadingView.isShow).toBe(true);
  game.server.stop();
  await game.run(500);
  game.server.running = true;
  await game.until(starts, 'the game');
  await game.run(1000);
  // The battle's files are still held back, so its loading screen must outlast the new start. In
  // the other case the screen is gone already.
  expect(LoadingView.isShow).toBe(isBattle);
  come();
  await game.until(() => !LoadingView.isShow, 'the scene');
});
