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
/** Milliseconds until tables that didn't come, or came damaged, are asked for again. */
const RETRY_PAUSE = 2000;
const MINI_GAME_PAUSE = 800;
/** The first scene appears behind the loading screen. */
const CLOSE_PAUSE = 200;
/** The building that the player sees first. */
const FIRST_BUILDING = 5;

/** What appears at a tap, however long it hasn't been seen: loading screens, and what every window is made of. */
const ALWAYS_READY = [
  'loading_json',
  'skin_bg_json',
  'skin_button_json',
  'popPanelBg_jpg',
  ...LoadingSceneView.PICTURES,
];
/** The ground where the player looks first. */
const FIRST_GROUND = [1, 2, 0, 3].flatMap((row) => [2, 1, 3].map((column) => `${row}_${column}_jpg`));
/** What else the HUD and the buildings have over them; the opening city would ask for all of it at once. */
const FIRST_SHEETS = ['mainCityMap', 'moneyIcon', 'housekeeper', 'chat', 'taskTarget', 'mapItem', 'splitBuild'];
const CITY_GROUP = 'City';
const CITY = [...FIRST_GROUND, ...FIRST_SHEETS.map((sheet) => `${sheet}_json`)];
/** For what the player does next; the last is seen before the first battle. */
const SOON = [
  'guide_json',
  'popPanelBg_jpg',
  ...LoadingSceneView.PICTURES,
  'expression2_json',
  UrlManager.getLoadingBgPic(),
];
/** Those of a city that has grown. A new one has hardly any of them. */
const BUILDINGS = 19;

/** Brings the features to life, loads what the game needs once there is a role, starts it, and clears it up. */
export class MainController extends Controller {
  /** All configuration tables. */
  private readonly gMustResName = TABLES;
  private readonly gEGRGroupName = 'EnterGameRes';
  /** How often the tables may still be asked for in this login. */
  private gMustResErrorTimes = RETRIES;
  private gClearLoadingViewTime = 0;
  /** The tables are on their way, or the mini game is played while the rest waits. */
  private loading = false;
  private waitsForMiniGame = false;
  private miniGameTimer = 0;

  /** Comes again with the program of the features, whose controllers then join those of the login. */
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

  /** The player goes back to login. What has been loaded stays, and what hasn't may be asked for again. */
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
    // Windows and scenes may open what has waited for them to go.
    PopPanelManager.closeAll();
    PopPanelManager.getInstance().releaseAll();
    Message.clear();
    clock.clearTimeout(this.gClearLoadingViewTime);
    game.isOpenMainCityMap = false;
    // Last, since windows and scenes still read and write the player's data as they leave.
    Manager.forgetPlayer();
  }

  /** What every player sees first, while he is still at the login and the line has nothing else to do. */
  loadCity(): void {
    const resources = ResourceManager.getInstance();
    // The HUD's sheet is by far the largest, and would be the last to come.
    for (const key of CITY_NEEDS) resources.load(key, Urgency.AWAITED);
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

  /** The tables couldn't be loaded, or are damaged. */
  private onFailure(): void {
    this.loading = true;
    if (GameManager.getInstance().canLoadMustRes && this.gMustResErrorTimes-- > 0) {
      Clock.getInstance().setTimeout(this.requestMustRes, this, RETRY_PAUSE);
      return;
    }
    this.loading = false;
    // Who has gone back to login meanwhile is no longer waiting for them.
    if (GameManager.getInstance().canLoadMustRes) showLoadFailure();
  }

  /** What the first scene shows; nobody waits for it. */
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
    // Damaged tables are loaded anew while the player is connected already.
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
    // A player who was sent away while the tables were read doesn't enter the world any more.
    if (!isDecodedConfig || !isLoadedThemeConfig || !isGotPlayerData || !this.socket.connected) return;
    RESProxy.getInstance().destroyRes(this.gMustResName);
    this.startGame();
  }

  /** Comes again after each reconnection. */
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
    LoadingView.hide(true);
    Message.showGameStartPoolMessage();
  }
}
