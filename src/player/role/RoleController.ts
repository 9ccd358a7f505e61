/*
 * Takes the client from an open socket to a filled player record, and then keeps that record
 * current. A connection starts the login; an accepted login asks for the role list, the first role
 * is selected, and the data that follows fills the record held by `RoleManager`. Later messages
 * change single values of it. In the other direction, events from the bus become requests to the
 * server. The retry timer, the count of attempts and the `accepted` flag are shared by the login
 * steps, so their order matters.
 */
import { SocketController } from '#boot/connection/SocketController';
import { ChangeReportType } from '#boot/host/ChangeReportType';
import { platform_Id } from '#boot/host/platform_Id';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { ConfigManager } from '#boot/login/ConfigManager';
import { LoginManager } from '#boot/login/LoginManager';
import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { AttType } from '#core/const/AttType';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { Int8 } from '#core/wire/Int8';
import { Int64 } from '#core/wire/Int64';
import { Clock } from '#engine/time/Clock';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { StoreHeroExpManager } from '#maincity/level/StoreHeroExpManager';
import { fillPlayer, updateAmounts, updatePlayer, updateTexts } from './fillPlayer';
import { M_PLAYER_DATA } from './M_PLAYER_DATA';
import {
  C_ACCOUNT_LOGIN,
  C_ACCOUNT_PLAYER_LIST,
  C_ACCOUNT_SELECT_PLAYER,
  C_ACCOUNT_SELECT_VISITOR_PLAYER,
  C_CHOOSE_BEAUTY,
  C_EXCHANGE_MANUAL,
  C_MERGE_SERVER_LIST,
  C_PRODUTION_RATE,
  M_ACCOUNT_LOGIN,
  M_ACCOUNT_PLAYER_LIST,
  M_CHOOSE_BEAUTY,
  M_MANUAL_INFO,
  M_MERGE_SERVER_LIST,
  M_PLAYER_END_DATA,
  M_PLAYER_UPDATE_ATTR,
  M_PLAYER_UPDATE_ATTR64,
  M_PLAYER_UPDATE_STR_ATTR,
  M_PRODUTION_RATE,
} from './messages';
import { RoleManager } from './RoleManager';
import { roleReport } from './roleReport';
import { SelfPlayerVo } from './SelfPlayerVo';

/**
 * The time between two attempts to log in, in ticks of the shared timer, and the maximum number of attempts on a
 * connection.
 */
const RETRY_TICKS = 6;
/**
 * Counted from 0, the first attempt and four repeats are sent; the fifth run of the timer only
 * reports the failure.
 */
const TRIES = 5;
/** The answer to a repeated login follows the first one within this many milliseconds. */
const REPEATED = 400;
/**
 * With this value in `ConfigManager.zc`, `tryLogin` asks for the visitor player and sends no
 * account data.
 */
const VISITOR = 2;
/**
 * The number of the static text that `showRefusal` displays.
 */
const TEXT_REFUSED = 90;

/** Logs in to the game server, and keeps the player's record up to date. */
export class RoleController extends Controller {
  /**
   * Guards `tryLogin`, so that a late call sends nothing after the socket has closed.
   */
  gSocketConnected = false;
  /** How many further attempts to log in were made since the last answer. */
  gTryLoginTimes = 0;
  /** When the last answer arrived, by the engine's clock. */
  gReceiveLoTime = -500;
  /** True if the server has accepted the login on this connection. */
  private accepted = false;

  override listNotification(): void {
    this.addEventListener(EventName.SOCKET_CONNECT, this.onConnect, this);
    this.addEventListener(EventName.SOCKET_CLOSE, this.onClose, this);
    this.addEventListener(EventName.SELF_POWER_BUY, this.buyPower, this);
    this.addEventListener(EventName.SEND_CHOOSE_BEAUTY, this.chooseBeauty, this);
    this.addEventListener(EventName.SEND_PRODUCTION_RATE_CMD, this.askProductionRate, this);
    this.addEventListener(EventName.MAIN_CITY_UPGRADE_LEVEL, this.announceLevel, this);
    this.addEventListener(WebInterfaceUtil.EVENT_CALL_SDK_ROLEINFO_REPORT, this.onReport, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_ACCOUNT_LOGIN, this.onLogin, this);
    this.socket.addMsgListener(M_ACCOUNT_PLAYER_LIST, this.selectRole, this);
    this.socket.addMsgListener(M_PLAYER_DATA, this.onPlayerData, this);
    this.socket.addMsgListener(M_PLAYER_END_DATA, this.onPlayerDataEnd, this);
    this.socket.addMsgListener(M_PLAYER_UPDATE_ATTR, this.onNumbers, this);
    this.socket.addMsgListener(M_PLAYER_UPDATE_ATTR64, this.onAmounts, this);
    this.socket.addMsgListener(M_PLAYER_UPDATE_STR_ATTR, this.onTexts, this);
    this.socket.addMsgListener(M_MANUAL_INFO, this.onPower, this);
    this.socket.addMsgListener(M_PRODUTION_RATE, this.onProductionRate, this);
    this.socket.addMsgListener(M_CHOOSE_BEAUTY, this.onBeauty, this);
    this.socket.addMsgListener(M_MERGE_SERVER_LIST, this.onMergedServers, this);
  }

  /**
   * Until the answer arrives the list of merged servers is empty, and `RoleManager` then counts
   * every player as being on the same server.
   */
  override gameStartCallBack(): void {
    this.socket.request(C_MERGE_SERVER_LIST);
  }

  /**
   * Unlike `onClose`, this also discards the record. A lost connection alone leaves the old values
   * in place until new data overwrites them.
   */
  override clear(): void {
    LoginManager.getInstance().isCreatRole = false;
    this.disconnect();
    RoleManager.getInstance().clear();
  }

  /** Reports the player's role to the platform. Does nothing before the player's data has arrived. */
  callSdkRoleInfo(type: number): void {
    if (this.player.userId) WebInterfaceUtil.callSdkRoleInfo(roleReport(type, this.player));
  }

  /**
   * Looked up on each use, because `RoleManager.clear` replaces the record. A reference kept in a
   * field would go on changing the discarded one.
   */
  private get player(): SelfPlayerVo {
    return RoleManager.selfPlayerVo;
  }

  private onConnect(): void {
    console.log('connected to the game server');
    ReportStatisticsUtil.reportStep(ReportStep.CONNECT_SOCKET_COMPLETE);
    this.gSocketConnected = true;
    // Has to be reset before `tryLogin`, which can call `refuse` at once if there is no account
    // id. With the flag left over from an earlier connection, the player would see no message.
    this.accepted = false;
    this.tryLogin();
  }

  private onClose(): void {
    // Stays false until `onPlayerDataEnd` runs on the next connection.
    GameManager.getInstance().isGotPlayerData = false;
    this.disconnect();
  }

  private disconnect(): void {
    this.gSocketConnected = false;
    // If the timer kept running, the client would log in twice on the next connection.
    Timer.remove(this, this.tryLoginAgain);
  }

  private tryLogin(): void {
    if (!this.gSocketConnected) return;
    // This path returns before the timer is started, so a visitor's request is not repeated.
    if (ConfigManager.zc === VISITOR) {
      this.socket.sendCmd(C_ACCOUNT_SELECT_VISITOR_PLAYER.CMD);
      return;
    }
    // Without a usable id another attempt would fail in the same way, so this refuses at once and
    // starts no timer.
    const id = Int64.parseInt64(ConfigManager.accid, 10);
    if (!id) {
      this.refuse(`no account id:${account()}:`);
      return;
    }
    const cmd = new C_ACCOUNT_LOGIN();
    cmd.time = ConfigManager.tstamp;
    cmd.id = id;
    cmd.accName = ConfigManager.accname;
    cmd.site = String(ConfigManager.pf_id);
    cmd.ticket = ConfigManager.ticket;
    cmd.adult = new Int8(ConfigManager.adult);
    this.socket.sendCmd(C_ACCOUNT_LOGIN.CMD, cmd);
    ReportStatisticsUtil.reportStep(ReportStep.REQUEST_ACCOUNT_LOGIN);
    // Each attempt sets up the next one. The chain ends when `onLogin` or `disconnect` removes the
    // timer, or when `tryLoginAgain` stops calling `tryLogin`.
    Timer.add(RETRY_TICKS, 1, this, this.tryLoginAgain);
  }

  /**
   * Runs when no answer came in time. At counts 1 to 4 it sends the login again, and at 4 it also
   * reports the trouble. At 5 it only reports an error, and since nothing restarts the timer, the
   * attempts end there.
   */
  private tryLoginAgain(): void {
    const times = ++this.gTryLoginTimes;
    if (times < TRIES) this.tryLogin();
    if (times === TRIES - 1) WebInterfaceUtil.callDispatchBugLog(`tryLoginAgain:${account()}:${times}`);
    if (times >= TRIES) WebInterfaceUtil.callDispatchBugLog(`tryLoginAgain ERROR:${account()}:${times}`);
  }

  private onLogin({ result }: M_ACCOUNT_LOGIN): void {
    // Comes before the check for repeated answers, so that any answer, even an ignored one, stops
    // further attempts.
    Timer.remove(this, this.tryLoginAgain);
    const { now } = Clock.getInstance();
    // After an answer handled at 10000, one at 10300 is dropped and one at 10400 is handled. A
    // dropped answer doesn't move `gReceiveLoTime`, so the window isn't extended. The starting
    // value of -500 lets the first answer through even at clock time 0.
    if (now - this.gReceiveLoTime < REPEATED) return;
    this.gReceiveLoTime = now;
    this.gTryLoginTimes = 0;
    // Zero means accepted. Any other result goes to `refuse`, which shows nothing if an earlier
    // answer on this connection was already a success.
    if (result.value === 0) {
      this.accepted = true;
      ReportStatisticsUtil.reportStep(ReportStep.LOGIN_SERVER_SUCC);
      this.socket.sendCmd(C_ACCOUNT_PLAYER_LIST.CMD);
    } else {
      this.refuse(`onLoginMsgHandler:${account()}:`);
    }
  }

  /**
   * Only the first role is used, even if the list has more. An empty list ends the login with the
   * refusal message.
   */
  private selectRole({ list }: M_ACCOUNT_PLAYER_LIST): void {
    const [role] = list;
    if (!role) {
      this.showRefusal();
      return;
    }
    ReportStatisticsUtil.reportStep(ReportStep.GET_ROLE_LIST_COMPLETE);
    const cmd = new C_ACCOUNT_SELECT_PLAYER();
    cmd.id = role.id;
    cmd.devId = new Int8(ConfigManager.devOS);
    cmd.payDevId = String(ConfigManager.pay_dev_id);
    this.socket.sendCmd(C_ACCOUNT_SELECT_PLAYER.CMD, cmd);
  }

  /**
   * The report is sent in any case; only the message to the player depends on `accepted`.
   */
  private refuse(bug: string): void {
    WebInterfaceUtil.callDispatchBugLog(bug);
    // The server refuses a repeated login if the first one was accepted. That refusal doesn't matter.
    if (!this.accepted) this.showRefusal();
  }

  /** After a refusal the server sends nothing more. Without this message the loading screen would stay forever. */
  private showRefusal(): void {
    SocketController.getInstance().sendAway(LanguageUtil.getStaticLanguage(TEXT_REFUSED));
  }

  private onPlayerData(data: M_PLAYER_DATA): void {
    const login = LoginManager.getInstance();
    login.gameUserId = data.id.toString();
    // Must come before the calls of `callSdkRoleInfo` below, which do nothing while `userId` is
    // empty.
    fillPlayer(this.player, data);
    StoreHeroExpManager.getInstance().storeHeroExp = data.heroExp.toString();
    // Many features read the player's record when the level changes, so it has to be complete before this.
    MainCityPanelManager.getInstance().mainCityInfoVo.setProgress(data.mainCityLv.value, data.mainCityExp.value);
    // A new role is reported twice, first as created and then as entering the server. Clearing the
    // flag keeps the next login from reporting a creation again.
    if (login.isCreatRole) {
      this.callSdkRoleInfo(ChangeReportType.CREATE_ROEL);
      login.isCreatRole = false;
    }
    ReportStatisticsUtil.reportStep(ReportStep.GET_PLAYER_MSG_COMPLETE);
    this.callSdkRoleInfo(ChangeReportType.ENTER_SERVER);
  }

  /**
   * The flag is set by this closing message and not in `onPlayerData`, so code that waits for it
   * also waits for whatever the server sends in between.
   */
  private onPlayerDataEnd(): void {
    GameManager.getInstance().isGotPlayerData = true;
  }

  private onNumbers(msg: M_PLAYER_UPDATE_ATTR): void {
    updatePlayer(this.player, msg);
  }

  private onAmounts(msg: M_PLAYER_UPDATE_ATTR64): void {
    updateAmounts(this.player, msg);
  }

  /**
   * The texts are stored first, so that a report about a new name is built from the updated
   * record. Only one platform gets this report.
   */
  private onTexts(msg: M_PLAYER_UPDATE_STR_ATTR): void {
    updateTexts(this.player, msg);
    const renamed = msg.atts.some(({ type }) => type.value === AttType.NAME);
    if (renamed && ConfigManager.pf_id === platform_Id.H5_PGOO) this.callSdkRoleInfo(ChangeReportType.CHANGE_NAME);
  }

  /**
   * `updatePowerVo` announces the update even if the number of orders is unchanged, so views also
   * learn of a new price or purchase count.
   */
  private onPower({ buyVo }: M_MANUAL_INFO): void {
    this.player.updatePowerVo(buyVo);
  }

  private onProductionRate(msg: M_PRODUTION_RATE): void {
    RoleManager.getInstance().updateProductionRateVo(msg);
  }

  private onBeauty({ heroId }: M_CHOOSE_BEAUTY): void {
    this.player.beautyHeroId = heroId.value;
    // `beautyHeroId` isn't among the fields that announce their own changes, so the event is sent
    // here, even if the choice is the same as before.
    this.dispatcherEvent(EventName.UPDATE_CHOOSE_BEAUTY);
  }

  private onMergedServers({ serverList }: M_MERGE_SERVER_LIST): void {
    // Copied, so that the stored list is separate from the message's array.
    RoleManager.getInstance().mergeServerList = [...serverList];
  }

  /**
   * Passes the city's upgrade on as an event of the record, for views that listen there and not on
   * the bus.
   */
  private announceLevel(): void {
    this.player.dispatchEventWith(SelfPlayerVo.LEVEL_CHANGE);
  }

  private onReport({ data }: LumEvent<number>): void {
    this.callSdkRoleInfo(data);
  }

  /**
   * Like the two requests below, this leaves the record untouched. It changes only when a message
   * from the server reaches one of the handlers above.
   */
  private buyPower({ data }: LumEvent<number>): void {
    this.socket.request(C_EXCHANGE_MANUAL, { count: data });
  }

  private chooseBeauty({ data }: LumEvent<number>): void {
    this.socket.request(C_CHOOSE_BEAUTY, { heroId: data });
  }

  private askProductionRate(): void {
    this.socket.request(C_PRODUTION_RATE);
  }
}

/** Identifies the login in reports to the operator. */
function account(): string {
  // For example, time stamp 5, id 42 and name abc give `5_42_abc`.
  return `${ConfigManager.tstamp}_${ConfigManager.accid}_${ConfigManager.accname}`;
}
