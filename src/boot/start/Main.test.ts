import { afterEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { GameManager } from '#core/state/GameManager';
import { FontManager } from '#core/text/FontManager';
import { AppLife } from '#engine/time/AppLife';
import { enterGame, openPage } from '#test/game/openPage';
import { playGame, startClient, tapOn } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { ChangeReportType } from '../host/ChangeReportType';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoginMusic } from '../login/LoginMusic';
import { page } from '../page/page';
import { Main } from './Main';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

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
  for (const type of [EventName.GAME_PAUSE, EventName.GAME_RESUME, WebInterfaceUtil.EVENT_CALL_SDK_ROLEINFO_REPORT]) {
    bus.addEventListener(type, ({ data }: LumEvent) => heard.push(data ?? type));
  }
  GameManager.getInstance().isGameStart = started;
  page.gameAppType = host;

  AppLife.getInstance().inBackground = true;
  expect(game.engine.clock.paused).toBe(device === 'Android');
  game.engine.clock.now += away;
  AppLife.getInstance().inBackground = false;
  expect(game.engine.clock.paused).toBe(false);
  expect(restart).toHaveBeenCalledTimes(restarts ? 1 : 0);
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
  await game.tap('点击登录');
  expect(login).toHaveBeenCalledWith('appLoginBtnClickHandler');
  page.nativeLoginComplete = true;
  enterGame();
  await game.run(500);
  await tapOn(game);
  await game.run(1000);
  expect(game.texts().join()).not.toContain('点击登录');
});

test('on a slow line the login has no music, and the font is loaded after the game has started', async () => {
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ name: 'main.js', duration: 5000 }] as never);
  const loadFont = vi.spyOn(FontManager.prototype, 'setFontByCSSStyle').mockReturnValue();
  const loadSound = vi.spyOn(SoundDataManager.prototype, 'loadSound').mockReturnValue();
  const game = new TestGame();
  startClient(game);
  new LoginMusic().startMusicSound();
  expect([loadFont, loadSound].some(({ mock }) => mock.calls.length)).toBe(false);
  await playGame(game);
  await game.until(() => loadFont.mock.calls.length, 'the font');
});
