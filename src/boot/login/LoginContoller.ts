import { DeviceManager } from '#core/app/DeviceManager';
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import { TABLES } from '#core/config/tablesResource';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import type { Container } from '#engine/display/Container';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { Message } from '#ui/message/Message';
import { SocketController } from '../connection/SocketController';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { platform_Id } from '../host/platform_Id';
import { UpdatePackageContoller } from '../host/UpdatePackageContoller';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoadingBg } from '../loading/LoadingBg';
import { LoadingType } from '../loading/LoadingType';
import { LoadingView } from '../loading/LoadingView';
import type { StartParameters } from '../page/StartParameters';
import { ReportLoadingType } from '../report/ReportLoadingType';
import { ReportStatisticsUtil } from '../report/ReportStatisticsUtil';
import { ReportStep } from '../report/ReportStep';
import { ConfigManager, type LoginReply } from './ConfigManager';
import { CreateRoleView, type NewRole } from './CreateRoleView';
import { DebugLoginAccountView } from './DebugLoginAccountView';
import { DebugLoginView, type DebugServer } from './DebugLoginView';
import { LoginEventName } from './LoginEventName';
import { BULLETIN_POPS, BULLETIN_WAITS, LoginManager, type Notice, type ServerListReply } from './LoginManager';
import { LoginView } from './LoginView';
import { ProtocolView } from './ProtocolView';
import type { ServerVo } from './ServerVo';
import { serviceAddress } from './serviceAddress';
import { tellFailure } from './tellFailure';

const TEXT_NO_NETWORK = 1;
const TEXT_FAILED = 47;
const TEXT_NOT_CREATED = 29;
/** The texts for the service's reasons why no role was created. */
const REFUSALS: Readonly<Record<number, number>> = { 1: 30, 2: 30, 3: 31, 4: 29, 5: 29, 6: 32, 7: 32 };

/** The events for skins and pictures. Without both, nothing can be shown. */
const WAITS = [GameManager.LOAED_THEME_CONFIG, GameManager.LOAED_PRELOAD];
const CREATE_ROLE = 'createRole';
/** Milliseconds between two requests for the list of servers. */
const REFRESH_TIME = 5000;
/** Milliseconds until the host's own start picture is removed. */
const HIDE_START_BG = 100;
const CLOSE_START_VIEW = 400;
const RESTART = 300;
/** A loading screen is shown only for steps that take longer than this. For shorter ones it would only flicker. */
const PATIENCE = 500;

type Answer = (text: string) => void;

interface TokenReply {
  status?: number;
  errorCode?: number;
  data?: { time?: number; token?: unknown; adult?: number; account_id?: string | number };
}

interface BulletinReply {
  status?: number;
  errorcode?: number;
  data?: Notice;
}

/** Leads the player from his account to a role on a server. After errors, it starts again from here. */
export class LoginContoller extends Controller {
  private gGetServerListComp = false;
  private gGetTokenComplete = false;
  /** Whether the account has a role on the chosen server. */
  private gRoleInfoComplete = false;
  /** Whether a developer has chosen the server by its address. */
  private gDebugLogin = false;
  private updateServerListTime = -REFRESH_TIME;
  /** The number of logins, and of attempts to enter a server. They are used to ignore answers to earlier ones. */
  private logins = 0;
  private attempts = 0;
  /** The timer after which the loading screen opens; 0 if it isn't waiting. */
  private coverTimer = 0;
  private progress = 0;
  private gLoginView: LoginView | null = null;
  private gProtocolView: ProtocolView | null = null;
  private gCreateRoleView: CreateRoleView | null = null;
  private gDebugView: DebugLoginView | DebugLoginAccountView | null = null;

  constructor() {
    super();
    this.start();
  }

  static loginLog(...values: unknown[]): void {
    console.log('login:', ...values);
  }

  /**
   * Called when the host has an account. This may happen without a logout, while another account is already logged in
   * or logging in.
   */
  takeAccount(): void {
    if (GameManager.getInstance().canLoadMustRes) this.refreshWebToLogin2();
    else this.gameLogin();
  }

  /** Begins a login with the account that the page has now. */
  gameLogin(): void {
    const parameters = WebInterfaceUtil.getLoginParameters();
    if (parameters) ConfigManager.decodeUserParameters(parameters);
    LoginManager.getInstance().gameUserId = '';
    WebInterfaceUtil.forgetRole();
    this.logins++;
    this.attempts++;
    this.gGetServerListComp = false;
    this.gGetTokenComplete = false;
    this.gRoleInfoComplete = false;
    for (const type of WAITS) GameManager.getInstance().removeEventListener(type, this.checkCreateRole, this);
    this.closeViews();
    this.getServerList();
    this.getBulletin();
    this.checkPreloadRes();
  }

  getServerList(): void {
    this.ask(serviceAddress.servers(), this.onServerList, 'logins');
  }

  getBulletin(): void {
    this.ask(serviceAddress.bulletin(), this.onBulletin, 'logins');
  }

  getToken(): void {
    this.ask(serviceAddress.token(), this.onToken);
  }

  /** Asks for the list of servers, but at most once every `REFRESH_TIME`. */
  updateServerList(): void {
    const { now } = Clock.getInstance();
    if (now - this.updateServerListTime < REFRESH_TIME) return;
    this.updateServerListTime = now;
    this.ask(serviceAddress.servers(), this.onCheckServerListHandler, 'logins');
  }

  /** Asks for the account's data on the chosen server. */
  getUserData(): void {
    this.attempts++;
    this.gGetTokenComplete = false;
    this.gRoleInfoComplete = false;
    ReportStatisticsUtil.reportStep(ReportStep.GET_ACCOUNT_INFO);
    this.ask(serviceAddress.userData(), this.onUserData);
  }

  /** Shows the first screen of the login, once skins, pictures and the list of servers are there. */
  checkPreloadRes(): void {
    if (this.waitsForPictures(this.checkPreloadRes)) return;
    if (!this.gGetServerListComp) {
      LoadingView.show(0, LoadingType.MUST);
      return;
    }
    // An earlier loading screen is hidden, since it would cover the first view.
    if (LoadingView.isShow) LoadingView.hide();
    Clock.getInstance().setTimeout(WebInterfaceUtil.callHideStartBg, null, HIDE_START_BG);
    this.loadAhead();
    if (!WebInterfaceUtil.isShowProtocolView()) {
      this.showLoginView();
      return;
    }
    this.gProtocolView ??= new ProtocolView();
    this.gProtocolView.once(ProtocolView.AGREE_PROTOCOL, this.showLoginView, this);
    LayerManager.subPopLayer.addChild(this.gProtocolView);
  }

  /** Shows the login with the player's server. New players go on to their role at once. */
  showLoginView(): void {
    ReportStatisticsUtil.reportStep(ReportStep.SHOW_LOGIN_VIEW);
    const manager = LoginManager.getInstance();
    const server = manager.getChannelServerVo();
    if (manager.checkHasCreatRole() === 0 && server && server.status !== 0) {
      manager.saveLocalServerVo(server);
      this.onLogin(new LumEvent(LoginView.LOGIN, server));
      this.closeStartView();
    } else {
      this.gProtocolView?.removeFromParent();
      this.gProtocolView = null;
      this.gLoginView ??= new LoginView();
      this.gLoginView.addEventListener(LoginView.LOGIN, this.onLogin, this);
      this.gLoginView.addEventListener(LoginView.ASK_SERVERS, this.updateServerList, this);
      LayerManager.popLayer.addChild(this.gLoginView);
      // For a new account, the login view is invisible and logs in by itself. If that has failed, it is visible, and no
      // loading screen may cover it.
      if (!this.gLoginView.visible) this.showProgress(0.1);
      Clock.getInstance().setTimeout(this.closeStartView, this, CLOSE_START_VIEW);
    }
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.LOGIN);
    const { isUpdatePackage } = WebInterfaceUtil.getLoginParameters() ?? {};
    if (isUpdatePackage === 1 && isApp()) UpdatePackageContoller.getInstance().updateStart();
  }

  /** Checks whether the account has a role. If not, the player creates one. */
  checkCreateRole(): void {
    const { zc } = ConfigManager;
    ReportStatisticsUtil.NO_REPORT = zc !== 0;
    if (zc !== 0) {
      this.gRoleInfoComplete = true;
      this.cover();
      GameManager.getInstance().canLoadMustRes = true;
      this.connectSocket();
      return;
    }
    if (this.waitsForPictures(this.checkCreateRole) || !this.gGetTokenComplete) return;
    this.showProgress(0.3);
    if (ConfigManager.isAutoCreatRole()) {
      this.onCreateRoleHandler(null);
      GameManager.getInstance().canLoadMustRes = true;
    } else this.loadCreateRole();
  }

  /** Asks the service to create the role. Without an event, the service chooses name and sex. */
  onCreateRoleHandler(event: LumEvent<NewRole> | null): void {
    ReportStatisticsUtil.reportStep(ReportStep.CREAT_ROLE);
    this.ask(serviceAddress.createRole(event?.data ?? null), this.onCreateRoleRec);
  }

  /** Connects to the game server once there is a role and everything is loaded that the game needs. */
  connectSocket(): void {
    if (!this.gRoleInfoComplete || !GameManager.getInstance().isLoadedMustRes) return;
    this.dispatcherEvent(EventName.CONNECT_SOCKET);
  }

  /** Leads back to the login from anywhere. */
  refreshWebToLogin(_force = true): void {
    if (!isApp()) {
      WebInterfaceUtil.reload();
      return;
    }
    // If the login is visible already, the player can try again there.
    if (this.gLoginView?.stage && this.gLoginView.visible) return;
    this.refreshWebToLogin2();
    if (ConfigManager.pf_id === platform_Id.TW) return;
    if (!DeviceManager.isAndroid() && !DeviceManager.isIos()) return;
    Clock.getInstance().setTimeout(WebInterfaceUtil.callNativeAppRestart, null, RESTART, '');
  }

  /** Leads back to the login without reloading the page, for hosts that would lose the account. */
  refreshWebToLogin2(): void {
    this.dispatcherEvent(EnterGameEventName.CLEAR_GAME);
    this.gameLogin();
  }

  private start(): void {
    const parameters = WebInterfaceUtil.getLoginParameters();
    if (parameters?.isDebug === 1) {
      ConfigManager.decodeUserParameters(parameters);
      this.openAccountView(parameters);
    } else if (isApp()) return;
    else if (parameters) this.gameLogin();
    else this.openDebugView();
  }

  private openAccountView(parameters: StartParameters): void {
    const view = new DebugLoginAccountView();
    view.once(DebugLoginAccountView.CLICK, ({ data: name }: LumEvent<string>) => {
      parameters.user_name = name;
      this.gameLogin();
    });
    this.showDebugView(view, LayerManager.topLayer);
  }

  private openDebugView(): void {
    this.gDebugLogin = true;
    const view = new DebugLoginView();
    view.addEventListener(DebugLoginView.DEBUG_LOGIN, ({ data: server }: LumEvent<DebugServer>) => {
      Object.assign(ConfigManager, server);
      this.getUserData();
    });
    this.showDebugView(view, LayerManager.popLayer);
  }

  private showDebugView(view: DebugLoginView | DebugLoginAccountView, layer: Container): void {
    layer.addChild(view);
    this.gDebugView = view;
    WebInterfaceUtil.callHideStartBg();
  }

  private onServerList(text: string): void {
    const reply = readServerList(text);
    if (reply?.status !== 1) {
      if (text) LoginContoller.loginLog('the list of servers is refused:', text);
      this.fail(`${LanguageUtil.getStaticLanguage(TEXT_NO_NETWORK)}  errorId:4`);
      return;
    }
    this.gGetServerListComp = true;
    // This picture is the background of every first view of the login.
    ResourceManager.getInstance().load(LoadingBg.LOGIN);
    LoginManager.getInstance().updateChannelServerList(reply);
    ReportStatisticsUtil.reportStep(ReportStep.GET_SERVER_LIST);
    this.checkPreloadRes();
  }

  private onCheckServerListHandler(text: string): void {
    const reply = readServerList(text);
    if (reply?.status !== 1) {
      // The old list is still valid, and the player may already be in the game, so he isn't told.
      LoginContoller.loginLog('there is no new list of servers:', text);
      return;
    }
    const manager = LoginManager.getInstance();
    manager.updateChannelServerList(reply);
    const { serverID } = ConfigManager;
    // At the login view, the player is told about a closed server only when he tries to enter it.
    if (this.gLoginView || manager.getChannelServerVoById(serverID)?.status !== 0) return;
    SocketController.getInstance().closeSocket();
    this.sendBack(manager.getCurServerNotice(serverID));
  }

  private onBulletin(text: string): void {
    const reply = readReply<BulletinReply>(text);
    if (!reply) {
      LoginContoller.loginLog('there is no bulletin');
      return;
    }
    const { status, errorcode, data } = reply;
    if (status !== BULLETIN_POPS && status !== BULLETIN_WAITS) {
      console.log(`获取公告失败：${errorcode}`);
      return;
    }
    const manager = LoginManager.getInstance();
    const pops = status === BULLETIN_POPS && !manager.hasReadNotice(data);
    if (pops) {
      manager.isShowPanel = true;
      this.dispatcherEvent(EventName.AUTO_POP_ANNOUNCEMENT_PANEL);
    }
    if (!data) return;
    manager.setNoticeData(data.title, data.content, pops ? BULLETIN_POPS : BULLETIN_WAITS);
    this.dispatcherEvent(LoginEventName.LOGIN_NOTICE_UPDATE);
  }

  private onLogin({ data: { serverId, serverName } }: LumEvent<ServerVo>): void {
    ConfigManager.serverID = serverId;
    ConfigManager.serverName = serverName;
    this.showProgress(0.1);
    this.getUserData();
  }

  private onUserData(text: string): void {
    const reply = StringUtil.jsonToObj<LoginReply>(text);
    if (reply?.result !== 'ok') {
      this.fail(reply?.result || LanguageUtil.getStaticLanguage(TEXT_FAILED));
      return;
    }
    this.showProgress(0.15);
    ReportStatisticsUtil.reportStep(ReportStep.GET_ACCOUNT_INFO_COMPLETE);
    const { ip, port } = ConfigManager;
    ConfigManager.decodeLoginParameters(reply);
    if (!this.gDebugLogin) {
      this.getToken();
      return;
    }
    Object.assign(ConfigManager, { ip, port });
    this.gGetTokenComplete = true;
    this.checkCreateRole();
  }

  private onToken(text: string): void {
    this.gGetTokenComplete = true;
    this.showProgress(0.22);
    const parameters = WebInterfaceUtil.getLoginParameters();
    if (parameters && parameters.isDebug !== 1 && !this.takeToken(text)) return;
    this.checkCreateRole();
  }

  /** Takes the login token. Returns false if the answer has none; the player is told then. */
  private takeToken(text: string): boolean {
    const reply = readReply<TokenReply>(text);
    const { time = 0, token = '', adult, account_id } = reply?.data ?? {};
    if (reply?.status !== 1 || (typeof token !== 'string' && typeof token !== 'number')) {
      if (reply) LoginContoller.loginLog('the token is refused:', reply.errorCode);
      this.fail(`${LanguageUtil.getStaticLanguage(TEXT_NO_NETWORK)}  errorId:${reply ? 3 : 2}`);
      return false;
    }
    ReportStatisticsUtil.reportStep(ReportStep.GET_TOKEN_COMPLETE);
    ConfigManager.tstamp = Number(time);
    // The token must be a text, since a command's field is sent by the type of its value.
    ConfigManager.ticket = String(token);
    if (adult) ConfigManager.adult = Number(adult);
    if (account_id) ConfigManager.accname = String(account_id);
    return true;
  }

  private async loadCreateRole(): Promise<void> {
    const { attempts } = this;
    ReportStatisticsUtil.startLoading(ReportLoadingType.CREATE_ROLE);
    const loaded = await ResourceManager.getInstance()
      .loadGroup(CREATE_ROLE)
      .then(
        () => true,
        () => false,
      );
    if (attempts !== this.attempts) return;
    if (!loaded) {
      const text = LanguageUtil.getStaticLanguage(TEXT_FAILED);
      tellFailure(text, () => this.loadCreateRole());
      return;
    }
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.CREATE_ROLE);
    this.closeViews();
    this.gCreateRoleView = new CreateRoleView();
    this.gCreateRoleView.addEventListener(CreateRoleView.CREATE, this.onCreateRoleHandler, this);
    LayerManager.gmLayer.addChild(this.gCreateRoleView);
    // The rest is loaded while the player chooses a name.
    GameManager.getInstance().canLoadMustRes = true;
  }

  private onCreateRoleRec(text: string): void {
    // This may be the answer to a second request, after the first one has created the role.
    if (this.gRoleInfoComplete) return;
    const reply = StringUtil.jsonToObj<{ result?: number | string }>(text);
    const result = Number(reply?.result);
    if (result !== 0) {
      if (!reply) WebInterfaceUtil.callDispatchBugLog(`onCreateRoleRec  ERROR: cusData = ${text}`);
      Message.show(LanguageUtil.getStaticLanguage(REFUSALS[result] ?? TEXT_NOT_CREATED));
      // The service couldn't choose a name, so the player has to.
      if (!this.gCreateRoleView) this.loadCreateRole();
      return;
    }
    this.cover();
    LoginManager.getInstance().isCreatRole = true;
    this.gRoleInfoComplete = true;
    ReportStatisticsUtil.reportStep(ReportStep.CREAT_ROLE_SUCCESS);
    this.connectSocket();
  }

  /** Loads what the player sees next, while he is reading the present screen. */
  private loadAhead(): void {
    LoadingView.prepare();
    // The tables are requested now, so that they are loaded at the same time as the program that reads them.
    if (!GameManager.getInstance().isLoadedMustRes) ResourceManager.getInstance().load(TABLES);
    if (LoginManager.getInstance().checkHasCreatRole() || ConfigManager.isAutoCreatRole()) return;
    ResourceManager.getInstance().loadGroup(CREATE_ROLE);
  }

  /** Tells the player what happened, and leads back to the login. */
  private fail(text: string): void {
    this.sendBack(text);
    this.dispatcherEvent(EventName.HIDE_RECONNECT_VIEW);
  }

  private sendBack(text: string): void {
    this.stopWaiting();
    tellFailure(text, () => this.refreshWebToLogin(true));
  }

  /** Shows the progress of the login. The last view stays until the loading screen replaces it. */
  private showProgress(progress: number): void {
    this.progress = progress;
    if (LoadingView.isShow) this.cover();
    else this.coverTimer ||= Clock.getInstance().setTimeout(this.cover, this, PATIENCE);
  }

  private cover(): void {
    this.closeViews();
    LoadingView.show(this.progress, LoadingType.MUST);
  }

  private stopWaiting(): void {
    Clock.getInstance().clearTimeout(this.coverTimer);
    this.coverTimer = 0;
  }

  private closeViews(): void {
    this.stopWaiting();
    for (const view of [this.gLoginView, this.gProtocolView, this.gCreateRoleView, this.gDebugView]) {
      view?.removeFromParent();
    }
    this.gLoginView = null;
    this.gProtocolView = null;
    this.gCreateRoleView = null;
    this.gDebugView = null;
  }

  private closeStartView(): void {
    this.dispatcherEvent(EnterGameEventName.CLOSE_START_VIEW);
  }

  /** Returns true if skins or pictures are still missing. `step` then runs again when they are there. */
  private waitsForPictures(step: () => void): boolean {
    const game = GameManager.getInstance();
    const { isLoadedThemeConfig, isLoadedPreload } = game;
    if (isLoadedThemeConfig && isLoadedPreload) return false;
    game.once(isLoadedThemeConfig ? GameManager.LOAED_PRELOAD : GameManager.LOAED_THEME_CONFIG, step, this);
    return true;
  }

  /** Asks a service. The answer is ignored if another login, or another attempt, has begun since. */
  private ask(address: string, answer: Answer, since: 'logins' | 'attempts' = 'attempts'): void {
    const count = this[since];
    const hear = (text: string) => {
      if (count === this[since]) answer.call(this, text);
    };
    WebInterfaceUtil.getDataXHR(address, hear, this);
  }
}

/** Reads the answer of a web service, which may have written its status as a text. */
function readReply<Reply extends { status?: number }>(text: string): Reply | null {
  const reply = StringUtil.jsonToObj<Reply>(text);
  return reply && { ...reply, status: Number(reply.status) };
}

/**
 * Reads the answer with the servers. If its status is good but the data is invalid, this returns null, as for no
 * answer.
 */
function readServerList(text: string): ServerListReply | null {
  const reply = readReply<ServerListReply>(text);
  if (reply?.status !== 1) return reply ?? null;
  const { data } = reply;
  return Array.isArray(data) && data.every((server) => server && typeof server === 'object') ? reply : null;
}

function isApp(): boolean {
  return WebInterfaceUtil.getGameAppType() === GAME_APP_TYPE.APP;
}
