import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { GameConfigController } from '#core/config/GameConfigController';
import { TABLES } from '#core/config/tablesResource';
import { VersionManager } from '#core/res/VersionManager';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { reportFault } from '#engine/base/fault';
import { ResourceManager } from '#engine/res/ResourceManager';
import { installTheme, loadTheme, setThemeAdapter } from '#engine/theme/theme';
import { SocketController } from '../connection/SocketController';
import { SystemErrorController } from '../connection/SystemErrorController';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoadingType } from '../loading/LoadingType';
import { LoadingView } from '../loading/LoadingView';
import { ConfigManager } from '../login/ConfigManager';
import { LoginContoller } from '../login/LoginContoller';
import { renewScripts } from '../page/renewScripts';
import { ReportStatisticsUtil } from '../report/ReportStatisticsUtil';
import { ReportStep } from '../report/ReportStep';
import { GameStartView } from './GameStartView';
import { insist } from './insist';
import { MainController } from './MainController';
import { showLoadFailure } from './showLoadFailure';
import { ThemeAdapter } from './ThemeAdapter';

const TEXT_LOADING = 8;
const PRELOAD = 'preload';
/** The index of the start screen on its layer. */
const START_VIEW = 10;

/** The parts of the first loading bar, in percent. */
const BEGIN = 80;
const CONFIGURATION = 5;
const PICTURES = 10;
const THEME = 5;

/**
 * Loads what the login needs, and then, while the player logs in, the program of the features. Parts that are loaded
 * already are skipped, so the whole sequence can start again if something is missing.
 */
export class EnterGameController extends Controller {
  private running = false;
  /** Whether everything is loaded that the login needs. */
  private complete = false;
  private features: 'missing' | 'coming' | 'there' = 'missing';
  private gStartView: GameStartView | null = null;
  private subPackageCame: () => void = () => {};

  override listNotification(): void {
    this.addEventListener(EnterGameEventName.CLEAR_GAME, this.onClearGame, this);
    this.addEventListener(EnterGameEventName.CLOSE_START_VIEW, this.closeGameStartView, this);
    GameManager.getInstance().addEventListener(GameManager.CAN_LOAD_MUST_RES, this.onLogin, this);
  }

  gameStart(): void {
    this.init();
    MainController.getInstance().init();
    LoginContoller.getInstance().init();
    SocketController.getInstance().init();
    SystemErrorController.getInstance().init();
    const versions = VersionManager.getInstance();
    versions.versionDic = WebInterfaceUtil.getVerData() ?? {};
    versions.cdnUrl = WebInterfaceUtil.getLoginParameters()?.cdn_url ?? '';
    ResourceManager.getInstance().setAddress(versions.getVirtualUrl);
    if (WebInterfaceUtil.isShowClickLogin()) this.showGameStartView();
    this.load();
  }

  /** Called when the platform has loaded the rest of a mini game's program. */
  wxSubPackLoadComplete(): void {
    this.subPackageCame();
  }

  showLoadingProgress(extra = 0): void {
    const { isLoadedDefaultConfig, isLoadedThemeConfig } = GameManager.getInstance();
    const done = BEGIN + (isLoadedDefaultConfig ? CONFIGURATION : 0) + (isLoadedThemeConfig ? THEME : 0) + extra;
    LoadingView.show(done, LoadingType.PRELOAD, LanguageUtil.getStaticLanguage(TEXT_LOADING));
  }

  hideLoadingProgress(): void {
    if (GameManager.getInstance().isLoadedPreload) LoadingView.hide();
  }

  /** Shows the start screen, which the player sees until the platform's own login opens. */
  showGameStartView(): void {
    this.gStartView ??= new GameStartView();
    LayerManager.guideLayer.addChildAt(this.gStartView, START_VIEW);
  }

  closeGameStartView(): void {
    this.gStartView?.removeFromParent();
    this.gStartView = null;
  }

  private async load(): Promise<void> {
    if (this.running) return;
    this.running = true;
    try {
      await this.loadConfiguration();
      await this.loadPreload();
      await this.loadSubPackage();
      this.bringFeatures();
      await this.loadTheme();
      this.complete = true;
    } catch (error) {
      reportFault(error, 'loading what the login needs');
      showLoadFailure();
    } finally {
      this.running = false;
    }
  }

  private async loadConfiguration(): Promise<void> {
    const game = GameManager.getInstance();
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_DEFAULT_RES);
    if (game.isLoadedDefaultConfig) return;
    LoginContoller.loginLog('loading the configuration of resources');
    await ResourceManager.getInstance().loadConfig('default.res.json', 'resource/');
    game.isLoadedDefaultConfig = true;
    this.showLoadingProgress();
  }

  private async loadPreload(): Promise<void> {
    const game = GameManager.getInstance();
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_PRELOAD);
    if (game.isLoadedPreload) return;
    LoginContoller.loginLog('loading the first pictures');
    const progress = (loaded: number, total: number) => this.showLoadingProgress((PICTURES * loaded) / total);
    await ResourceManager.getInstance().loadGroup(PRELOAD, progress);
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_PRELOAD_COMPLETE);
    game.isLoadedPreload = true;
    this.showLoadingProgress();
  }

  private async loadSubPackage(): Promise<void> {
    if (!ConfigManager.isQQOrWXPf() || WebInterfaceUtil.getWxIsLoadSubPackage()) return;
    LoginContoller.loginLog('loading the rest of the program');
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_GAME_PACKAGE);
    await new Promise<void>((done) => {
      this.subPackageCame = done;
      WebInterfaceUtil.CallWXLoadSubPack();
    });
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_GAME_PACKAGE_COMPLETE);
  }

  private async loadTheme(): Promise<void> {
    const game = GameManager.getInstance();
    ReportStatisticsUtil.reportStep(ReportStep.INIT_EUI);
    if (!game.isLoadedThemeConfig && !WebInterfaceUtil.isUseJsThm()) {
      LoginContoller.loginLog('loading the theme');
      setThemeAdapter(new ThemeAdapter());
      await loadTheme('resource/default.thm.json');
    }
    // The loading screen is hidden before the flag below is set. The flag starts the login, which may open a loading
    // screen of its own.
    this.showLoadingProgress(game.isLoadedThemeConfig ? 0 : THEME);
    this.hideLoadingProgress();
    game.isLoadedThemeConfig = true;
    this.dispatcherEvent(EnterGameEventName.CHECK_GAME_START);
  }

  /** Runs when the account has a role. After a failure, the next login tries to load the features again. */
  private onLogin(): void {
    if (!GameManager.getInstance().isLoadedMustRes) this.bringFeatures();
  }

  /** Loads the program of the features while the player logs in. The login doesn't wait for it, only the game does. */
  private async bringFeatures(): Promise<void> {
    if (this.features === 'coming') return;
    if (this.features === 'missing') {
      this.features = 'coming';
      try {
        const { skins } = await insist(() => import('./features'));
        if (WebInterfaceUtil.isUseJsThm()) installTheme(skins);
      } catch (error) {
        this.features = 'missing';
        reportFault(error, 'MainController ERROR');
        renewScripts();
        if (GameManager.getInstance().canLoadMustRes) showLoadFailure();
        return;
      }
      this.features = 'there';
      MainController.getInstance().init();
      ReportStatisticsUtil.reportStep(ReportStep.INIT_MAINCONTROLLER);
      this.readTables();
      MainController.getInstance().loadCity();
    }
    this.dispatcherEvent(EnterGameEventName.CHECK_LOAD_MUST_RES);
  }

  /** Reads the tables during the login, so that the player waits less after it. */
  private readTables(): void {
    const read = () => GameConfigController.getInstance().readAhead();
    // If the tables fail to load, nothing happens here. They are requested again when the game needs them.
    ResourceManager.getInstance()
      .load(TABLES)
      .then(read, () => {});
  }

  /** Runs when the player is back at the login, which may be because something has failed to load. */
  private onClearGame(): void {
    if (!this.complete) this.load();
  }
}
