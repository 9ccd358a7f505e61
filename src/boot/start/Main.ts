import skins from 'virtual:skins/login';
import { DeviceManager } from '#core/app/DeviceManager';
import { GameView } from '#core/app/GameView';
import { type BusEvent, EventName, type Sent } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { Engine } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { isLineSlow } from '#engine/net/isLineSlow';
import { ResourceManager } from '#engine/res/ResourceManager';
import { installTheme } from '#engine/theme/theme';
import { AppLife } from '#engine/time/AppLife';
import { dropStrayTaps } from '#ui/widget/dropStrayTaps';
import { SocketController } from '../connection/SocketController';
import { ChangeReportType } from '../host/ChangeReportType';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';
import { EnterGameController } from './EnterGameController';
import '#ui/register';

/** Registers what the host and the login need. Everything else is registered when the features are loaded. */
import.meta.glob(['../**/register.ts', '!../miniGame/register.ts'], { eager: true });

/**
 * An app that was in the background for longer than this many milliseconds restarts, since too much has changed in the
 * game.
 */
const LONGEST_PAUSE = 900_000;
const NEVER = 99_999_999_999;

/** The root of the client, which is put on the stage. */
export class Main extends Container {
  /** Whether the app is in the background. */
  isPause = false;
  /** If the app comes back after this time on the engine's clock, it restarts. */
  curPauseTime = NEVER;

  constructor() {
    super();
    this.once(EngineEvent.ADDED_TO_STAGE, this.start, this);
  }

  /** Creates the layers and begins to load, unless the host decides when to start. */
  startGame(): void {
    this.addChild(new GameView());
    const start = EnterGameController.getInstance();
    start.init();
    const held = WebInterfaceUtil.isStopGameStart();
    console.log('the start is held back:', held);
    if (!held && !ConfigManager.isQQOrWXPf()) start.gameStart();
  }

  private start(): void {
    LanguageUtil.initStaticLanguage();
    this.bringFont();
    installTheme(skins);
    this.measure();
    dropStrayTaps(Engine.getInstance());
    // This listener has priority, since others use the measured size for their layout.
    this.stage?.addEventListener(EngineEvent.RESIZE, this.measure, this, false, 1);
    const life = AppLife.getInstance();
    life.addEventListener(AppLife.BACKGROUND, this.onGamePauseHandler, this);
    life.addEventListener(AppLife.FOREGROUND, this.onGameResumeHandler, this);
    WebInterfaceUtil.setImgCrossOrigin();
    this.startGame();
  }

  /** Loads the game's font. It has 1 MB, so on a slow line it comes last, and texts use the system's font until then. */
  private bringFont(): void {
    const font = FontManager.getInstance();
    if (!isLineSlow()) {
      font.setFontByCSSStyle();
      return;
    }
    font.setDefaultFontFamily();
    GameDispatcher.getInstance().once(EventName.GAME_START, async () => {
      await ResourceManager.getInstance().settled();
      font.setFontByCSSStyle();
    });
  }

  /** Measures the screen. When the phone is turned, the height and the place of the notch change. */
  private measure(): void {
    GameUtil.init();
    GameManager.getInstance().topOffsetY = Engine.getInstance().topInset;
  }

  private onGamePauseHandler(): void {
    GameUtil.gameIsPauseStatus = true;
    Timer.getInstance().onTimerPause();
    this.dispatch(EventName.GAME_PAUSE);
    const system = DeviceManager.getDevice();
    if (isDesktop(system)) {
      // On a desktop, the game keeps running behind other windows.
      console.log('paused:', system);
      this.forgetPause();
      return;
    }
    Engine.getInstance().pause();
    this.isPause = true;
    this.curPauseTime = Engine.getInstance().clock.now + LONGEST_PAUSE;
    console.log('paused:', system, Engine.getInstance().clock.now);
    this.dispatch(WebInterfaceUtil.EVENT_CALL_SDK_ROLEINFO_REPORT, ChangeReportType.EXIT_SERVER);
  }

  private onGameResumeHandler(): void {
    GameUtil.gameIsPauseStatus = false;
    Timer.getInstance().onTimerResume();
    const engine = Engine.getInstance();
    engine.resume();
    this.dispatch(EventName.GAME_RESUME);
    const { isGameStart } = GameManager.getInstance();
    console.log('resumed:', engine.clock.now, SocketController.getInstance().hasConnected, isGameStart, this.isPause);
    const restarts =
      !isDesktop(DeviceManager.getDevice()) &&
      this.isPause &&
      WebInterfaceUtil.getGameAppType() === GAME_APP_TYPE.APP &&
      engine.clock.now > this.curPauseTime &&
      isGameStart;
    if (restarts) WebInterfaceUtil.callNativeAppRestart('');
    this.forgetPause();
  }

  private forgetPause(): void {
    this.isPause = false;
    this.curPauseTime = NEVER;
  }

  private dispatch<Name extends BusEvent>(type: Name, ...data: Sent<Name>): void {
    GameDispatcher.send(type, ...data);
  }
}

function isDesktop(system: string): boolean {
  return system === DeviceManager.PC_DEVICE || system === DeviceManager.MAC_DEVICE;
}
