import { Controller } from '#core/bus/Controller';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameConfigController } from '#core/config/GameConfigController';
import { TABLES } from '#core/config/tablesResource';
import { FilterDirtyUtil } from '#core/filter/FilterDirtyUtil';
import { RESProxy } from '#core/res/RESProxy';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { UrlManager } from '#core/url/UrlManager';
import { Urgency } from '#engine/res/Downloads';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { CITY_NEEDS } from '#maincity/map/cityNeeds';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { SocketController } from '../connection/SocketController';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoadingSceneView } from '../loading/LoadingSceneView';
import { LoadingType } from '../loading/LoadingType';
import { LoadingView } from '../loading/LoadingView';
import { ConfigManager } from '../login/ConfigManager';
import { LoginContoller } from '../login/LoginContoller';
import { LoginManager } from '../login/LoginManager';
import { ReportLoadingType } from '../report/ReportLoadingType';
import { ReportStatisticsUtil } from '../report/ReportStatisticsUtil';
import { ReportStep } from '../report/ReportStep';
import { C_ENTER_WORLD } from './messages';
import { StartController } from './StartController';
import { showLoadFailure } from './showLoadFailure';

const RETRIES = 3;
/** Milliseconds until tables that are missing or damaged are requested again. */
const RETRY_PAUSE = 2000;
const MINI_GAME_PAUSE = 800;
/** Milliseconds until the loading screen closes. Meanwhile the first scene appears behind it. */
const CLOSE_PAUSE = 200;
/** The building that the player sees first. */
const FIRST_BUILDING = 5;

/**
 * Pictures that are never released, since they have to appear at once after a tap: those of loading screens, and the
 * parts of every window.
 */
const ALWAYS_READY = [
  'loading_json',
  'skin_bg_json',
  'skin_button_json',
  'popPanelBg_jpg',
  ...LoadingSceneView.PICTURES,
];
/** The tiles of the city's ground that the player sees first. */
const FIRST_GROUND = [1, 2, 0, 3].flatMap((row) => [2, 1, 3].map((column) => `${row}_${column}_jpg`));
/**
 * Other sheets that the HUD and the buildings need. They are loaded in advance, since the city would request all of
 * them at the same time.
 */
const FIRST_SHEETS = ['mainCityMap', 'moneyIcon', 'housekeeper', 'chat', 'taskTarget', 'mapItem', 'splitBuild'];
const CITY_GROUP = 'City';
const CITY = [...FIRST_GROUND, ...FIRST_SHEETS.map((sheet) => `${sheet}_json`)];
/** Pictures for what the player does next. The last one is needed before the first battle. */
const SOON = [
  'guide_json',
  'popPanelBg_jpg',
  ...LoadingSceneView.PICTURES,
  'expression2_json',
  UrlManager.getLoadingBgPic(),
];
/** The number of pictures of buildings. They aren't loaded for a new player, since his city has few buildings. */
const BUILDINGS = 19;

/**
 * Initialises the features, loads what the game needs once there is a role, starts the game, and clears it at a logout.
 */
export class MainController extends Controller {
  /** All configuration tables. */
  private readonly gMustResName = TABLES;
  private readonly gEGRGroupName = 'EnterGameRes';
  /** How many more attempts to load the tables there are in this login. */
  private gMustResErrorTimes = RETRIES;
  private gClearLoadingViewTime = 0;
  /** Whether the tables are being loaded, or everything waits for the mini game. */
  private loading = false;
  private waitsForMiniGame = false;
  private miniGameTimer = 0;

  /** Initialises all controllers. This is called again when the features are loaded, and then adds theirs. */
  override init(): void {
    StartController.getInstance().init();
    super.init();
  }

  override listNotification(): void {
    const game = GameManager.getInstance();
    game.addEventListener(GameManager.GOT_PLAYER_DATA, this.checkGameStart, this);
    game.addEventListener(GameManager.DECODED_CONFIG, this.onDecoded, this);
    this.addEventListener(EnterGameEventName.CHECK_GAME_START, this.checkGameStart, this);
    this.addEventListener(EventName.WX_THMJS_COMPLETE, this.checkGameStart, this);
    this.addEventListener(EnterGameEventName.CHECK_LOAD_MUST_RES, this.checkLoadMustRes, this);
    this.addEventListener(EventName.PLAY_MINIGAME_COMPLETE, this.onMiniGameOver, this);
    this.addEventListener(EnterGameEventName.CLEAR_GAME, this.clearGame, this);
    this.addEventListener(GameConfigController.PROGRESS, this.showProgress, this);
    this.addEventListener(GameConfigController.DAMAGED, this.onFailure, this);
  }

  /**
   * Clears the game when the player goes back to the login. Loaded files stay, and missing ones can be requested again.
   */
  clearGame(): void {
    const game = GameManager.getInstance();
    const clock = Clock.getInstance();
    game.canLoadMustRes = false;
    game.isGotPlayerData = false;
    game.isGameStart = false;
    this.gMustResErrorTimes = RETRIES;
    if (this.waitsForMiniGame) {
      this.waitsForMiniGame = false;
      this.loading = false;
      clock.clearTimeout(this.miniGameTimer);
    }
    SocketController.getInstance().closeSocket();
    StartController.getInstance().clear();
    PopPanelManager.closeAll();
    this.dispatcherEvent(EventName.HIDE_CITY_MAP);
    this.dispatcherEvent(EventName.LEAVE_WARFARE_MAP);
    // Windows are closed once more, since some open when other windows or a scene have closed.
    PopPanelManager.closeAll();
    PopPanelManager.getInstance().releaseAll();
    Message.clear();
    clock.clearTimeout(this.gClearLoadingViewTime);
    game.isOpenMainCityMap = false;
    // This comes last, since windows and scenes still use the player's data while they close.
    Manager.forgetPlayer();
  }

  /** Loads what every player sees first, during the login, when nothing else is being loaded. */
  loadCity(): void {
    const resources = ResourceManager.getInstance();
    // These have priority: the clouds are seen before the city, and the HUD's sheet is by far the largest, and would come
    // last otherwise.
    for (const key of [...LoadingSceneView.PICTURES, ...CITY_NEEDS]) resources.load(key, Urgency.AWAITED);
    resources.createGroup(CITY_GROUP, CITY);
    resources.loadGroup(CITY_GROUP);
  }

  private checkLoadMustRes(): void {
    const game = GameManager.getInstance();
    if (!game.canLoadMustRes || this.loading) return;
    this.loading = true;
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_MUST);
    LoginContoller.loginLog('loading the tables');
    if (game.isLoadedMustRes) {
      this.onMustRes();
      return;
    }
    FilterDirtyUtil.getInstance().loadFilterData(ResourceManager.getInstance());
    ReportStatisticsUtil.startLoading(ReportLoadingType.MUST);
    LoadingView.show(0.3, LoadingType.MUST);
    this.requestMustRes();
    this.loadEnterGameRes();
    if (ConfigManager.isQQOrWXPf()) WebInterfaceUtil.CallWXLoadThmJs();
  }

  private requestMustRes(): void {
    const loaded = ResourceManager.getInstance().load(this.gMustResName);
    loaded.then(
      () => this.onMustRes(),
      () => this.onFailure(),
    );
  }

  /** Runs when the tables couldn't be loaded or are damaged. */
  private onFailure(): void {
    this.loading = true;
    if (GameManager.getInstance().canLoadMustRes && this.gMustResErrorTimes-- > 0) {
      Clock.getInstance().setTimeout(this.requestMustRes, this, RETRY_PAUSE);
      return;
    }
    this.loading = false;
    // If the player has gone back to the login, he isn't waiting for the tables any more.
    if (GameManager.getInstance().canLoadMustRes) showLoadFailure();
  }

  /** Loads pictures of the first scenes in advance. The game doesn't wait for them. */
  private loadEnterGameRes(): void {
    const resources = ResourceManager.getInstance();
    const isNew = LoginManager.getInstance().isCreatRole;
    const buildings = Array.from({ length: isNew ? 0 : BUILDINGS }, (_, n) => UrlManager.getMapBuild(n + 1));
    resources.createGroup(this.gEGRGroupName, [...CITY, ...buildings, ...SOON]);
    resources.loadGroup(this.gEGRGroupName);
    for (const key of ALWAYS_READY) resources.retain(key, this);
  }

  private onMustRes(): void {
    if (!GameManager.getInstance().canLoadMustRes) {
      this.loading = false;
      return;
    }
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_MUST_COMPLETE);
    this.waitsForMiniGame = WebInterfaceUtil.isPlayMiniGame();
    if (this.waitsForMiniGame) {
      this.miniGameTimer = Clock.getInstance().setTimeout(this.playMiniGame, this, MINI_GAME_PAUSE);
    } else this.goOn();
  }

  private playMiniGame(): void {
    LoadingView.view.clearTime();
    WebInterfaceUtil.callPlayMiniGame();
  }

  private onMiniGameOver(): void {
    if (!this.waitsForMiniGame) return;
    this.waitsForMiniGame = false;
    this.goOn();
  }

  private goOn(): void {
    this.loading = false;
    GameManager.getInstance().isLoadedMustRes = true;
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.MUST);
    // The player may be connected already, if damaged tables had to be loaded again.
    if (!this.socket.connected) LoginContoller.getInstance().connectSocket();
    ResourceManager.getInstance().load(UrlManager.getMapBuild(FIRST_BUILDING));
  }

  private showProgress({ data }: LumEvent<number>): void {
    if (GameManager.getInstance().canLoadMustRes) LoadingView.show(data, LoadingType.MUST);
  }

  private onDecoded(): void {
    ReportStatisticsUtil.reportStep(ReportStep.INIT_CONFIG_COMPLETE);
    this.checkGameStart();
  }

  private checkGameStart(): void {
    if (ConfigManager.isQQOrWXPf() && !WebInterfaceUtil.getWxIsLoadThmJs()) return;
    const { isDecodedConfig, isLoadedThemeConfig, isGotPlayerData } = GameManager.getInstance();
    console.log('tables, theme, player:', isDecodedConfig, isLoadedThemeConfig, isGotPlayerData);
    // The player may have been disconnected while the tables were being read. He doesn't enter the game then.
    if (!isDecodedConfig || !isLoadedThemeConfig || !isGotPlayerData || !this.socket.connected) return;
    RESProxy.getInstance().destroyRes(this.gMustResName);
    this.startGame();
  }

  /** Starts the game. This also runs after each reconnection. */
  private startGame(): void {
    console.log('GAME_START!!!!!!!');
    ReportStatisticsUtil.reportStep(ReportStep.GAME_INIT_COMPLETE);
    this.socket.sendCmd(C_ENTER_WORLD.CMD);
    GameManager.getInstance().isGameStart = true;
    this.dispatcherEvent(EventName.GAME_START);
    const clock = Clock.getInstance();
    clock.clearTimeout(this.gClearLoadingViewTime);
    this.gClearLoadingViewTime = clock.setTimeout(this.closeLoading, this, CLOSE_PAUSE);
  }

  private closeLoading(): void {
    // After a reconnection, a battle may still be loading. It hides the loading screen itself.
    if (!GameManager.getInstance().isFight) LoadingView.hide(true);
    Message.showGameStartPoolMessage();
  }
}
