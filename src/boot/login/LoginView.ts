/*
 * Shows the server that the player would enter and turns a tap on the start button, or an
 * automatic start, into a LOGIN event with that server's record. On activation it takes the
 * account's last server, matches it with the list in LoginManager, and starts at once for an
 * account without a role. The id in gCurServerId ties the parts together: new lists, the player's
 * selection and the start all go through it. The view neither logs in nor loads servers itself,
 * but asks for both by events.
 */
import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import { Alert } from '#ui/alert/Alert';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { GAME_APP_TYPE } from '../host/GAME_APP_TYPE';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { LoadingBg } from '../loading/LoadingBg';
import { LoadingType } from '../loading/LoadingType';
import { LoadingView } from '../loading/LoadingView';
import { ReportStatisticsUtil } from '../report/ReportStatisticsUtil';
import { ReportStep } from '../report/ReportStep';
import { AgreementLine } from './AgreementLine';
import { ConfigManager } from './ConfigManager';
import { GameLogo } from './GameLogo';
import { LoginConst } from './LoginConst';
import { LoginEventName } from './LoginEventName';
import { BULLETIN_POPS, BULLETIN_WAITS, LoginManager } from './LoginManager';
import { LoginMusic } from './LoginMusic';
import { ServerListView } from './ServerListView';
import type { ServerVo } from './ServerVo';
import { Sparks } from './Sparks';

const TEXT_OK = 3;
const TEXT_NO_SERVER = 17;
const TEXT_AGREE_FIRST = 92;
/** The logo's y, measured from the middle of the screen, as the background is. */
const LOGO_Y = -333;
/** Ticks for which the start button is disabled after a tap. */
const REST = 4;

/** The login view, with the player's last server and a button to enter it. */
export class LoginView extends StageView {
  /** Sent when the player wants to enter a server. The data is its record. */
  static readonly LOGIN = 'LOGIN';
  /** Sent when the list of servers should be loaded again. */
  static readonly ASK_SERVERS = 'ASK_SERVERS';

  /** The icon that shows how full the server is. */
  gIcon: Image;
  /** Marks a new server. */
  gImgSelPic: Image;
  gImgSelBg: Image;
  gServer: Group;
  gTxtServer: Label;
  gTxtPlayer: Label;
  gBtnStart: SimpleButton;
  gBtnBulletin: SimpleButton;
  gBtnRepair: SimpleButton;
  gBtnSuitTip: SimpleButton;
  gBtnSwitchAccount: SimpleButton;
  private gAgreement: AgreementLine;
  private gMusic: LoginMusic;
  /**
   * Null while the list is closed, which is what lets openServerList() open one.
   */
  private gServerList: ServerListView | null;
  /**
   * Id of the server on display, 0 while none is known. The start looks the record up by this id,
   * so it uses the data of the newest list.
   */
  private gCurServerId: number;
  /**
   * True during the rest after a start. Disabling the button isn't enough, since LOGIN_AUTO_START
   * and active() call the handler without it.
   */
  private gIsTouched: boolean;
  /**
   * Stays true once popBulletin() has run, so that bulletin data arriving later is set back to
   * waiting too.
   */
  private gBulletinPopped: boolean;

  constructor() {
    super('login.LoginView');
  }

  protected override configUI(): void {
    this.touchArea = true;
    this.gCurServerId = 0;
    this.gIsTouched = false;
    this.gBulletinPopped = false;
    this.gServerList = null;
    this.gMusic = new LoginMusic();
    // Inserting at 0 and then at 1 puts the background at the very bottom and the sparks right
    // above it, behind the controls.
    this.addChildAt(new LoadingBg(LoadingBg.LOGIN), 0);
    this.addChildAt(new Sparks(), 1);
    this.addChild(new GameLogo(true)).anchors = { horizontalCenter: 0, verticalCenter: LOGO_Y };
    this.gAgreement = this.addChild(new AgreementLine());
    this.gAgreement.anchors = { horizontalCenter: 0, bottom: 40 };
    const inApp = WebInterfaceUtil.getGameAppType() === GAME_APP_TYPE.APP;
    // Only the app can switch accounts.
    this.gBtnSwitchAccount.visible = inApp;
    this.gBtnRepair.visible = inApp || ConfigManager.isQQOrWXPf();
    this.onTap(this.gBtnStart, this.onBtnStartHandler);
    this.onTap(this.gServer, this.openServerList);
    this.onTap(this.gBtnBulletin, () => this.appDispatcher(EventName.OPEN_NOTICE_VIEW, true));
    this.onTap(this.gBtnSuitTip, () => this.appDispatcher(EventName.OPEN_SUIT_TIP_VIEW, true));
    this.onTap(this.gBtnSwitchAccount, () => WebInterfaceUtil.callNativeSdkSwitchLogin(''));
    this.onTap(this.gBtnRepair, () => LoadingView.repair());
  }

  override active(): void {
    super.active();
    const manager = LoginManager.getInstance();
    // Has to come before setSeverData(), which looks for this id in the list.
    this.gCurServerId = manager.getLocalServerVo()?.serverId ?? 0;
    this.visible = true;
    manager.loginByAuto = false;
    if (manager.gGetNoticeStatus === BULLETIN_POPS) this.popBulletin();
    this.setSeverData();
    const mini = ConfigManager.isQQOrWXPf();
    // By now setSeverData() has picked a server, which the automatic start needs. An empty list
    // also gives 0 here; the handler then finds no server, shows the view again and asks for the
    // list.
    if (manager.checkHasCreatRole() === 0) {
      // A new player doesn't choose a server, but enters the game at once.
      this.visible = false;
      // Set before the start, because LOGIN is sent during that call and its listeners may already
      // read the flag.
      manager.loginByAuto = true;
      this.onBtnStartHandler();
    } else {
      if (LoadingView.isShow) LoadingView.hide();
      this.appAddEventListener(EventName.LOGIN_AUTO_START, this.onBtnStartHandler, this);
      if (mini) WebInterfaceUtil.CallWXLoadThmJs();
    }
    // Not awaited: on a slow line the music waits for the pictures, and the view shouldn't wait
    // with it.
    if (!mini) this.gMusic.startMusicSound();
  }

  override deActive(): void {
    super.deActive();
    this.gMusic.stopPlayingMusicSound();
    Timer.remove(this, this.rest);
    this.appRemoveEventListener(EventName.LOGIN_AUTO_START, this.onBtnStartHandler, this);
  }

  protected override registerGlobalEventHandler(): void {
    LoginManager.getInstance().addEventListener(LoginManager.GET_SERVER_LIST_DATA, this.setSeverData, this);
    this.appAddEventListener(EventName.AUTO_POP_ANNOUNCEMENT_PANEL, this.popBulletin, this);
    this.appAddEventListener(LoginEventName.LOGIN_NOTICE_UPDATE, this.onBulletin, this);
  }

  protected override removeGlobalEventHandler(): void {
    LoginManager.getInstance().removeEventListener(LoginManager.GET_SERVER_LIST_DATA, this.setSeverData, this);
    this.appRemoveEventListener(EventName.AUTO_POP_ANNOUNCEMENT_PANEL, this.popBulletin, this);
    this.appRemoveEventListener(LoginEventName.LOGIN_NOTICE_UPDATE, this.onBulletin, this);
  }

  /** Shows the chosen server, or the one that is proposed to the player. */
  setSeverData(): void {
    const manager = LoginManager.getInstance();
    // The id wins if the list contains it, so a refresh keeps the player's choice. With servers 5
    // and 7 and a stored id of 3, the lookup gives null and the proposed server takes over.
    // Without a list, the stored record is at least shown, though it can't be entered yet.
    const server = manager.channelList.length
      ? (manager.getChannelServerVoById(this.gCurServerId) ?? manager.getChannelServerVo())
      : manager.getLocalServerVo();
    if (server) this.updateSelServerView(server);
    if (this.gServerList) this.gServerList.servers = manager.channelList;
  }

  onBtnStartHandler(): void {
    ReportStatisticsUtil.reportStep(ReportStep.TOUCH_START_BTN);
    // During the rest the terms aren't checked, so no message appears. The view is made visible
    // because active() may have hidden it, and a new player must see the checkbox to tick it.
    if (this.gIsTouched || !this.checkSelAgreement()) {
      this.visible = true;
      return;
    }
    const manager = LoginManager.getInstance();
    // Looked up in the current list instead of using the stored record, whose status may be out of
    // date.
    const server = manager.getChannelServerVoById(this.gCurServerId);
    if (!server) {
      this.visible = true;
      Message.show(LanguageUtil.getStaticLanguage(TEXT_NO_SERVER));
      // The list was empty or didn't contain the server, so it is loaded again.
      this.dispatchEventWith(LoginView.ASK_SERVERS);
    } else {
      // The rest begins before the status is checked, so that repeated taps on a closed server
      // don't stack up alerts and requests either.
      this.gIsTouched = true;
      this.gBtnStart.enabled = false;
      Timer.add(REST, 1, this, this.rest);
      if (server.status === 0) {
        this.sayClosed(server);
        return;
      }
      ReportStatisticsUtil.reportStep(ReportStep.START_LOGIN_GAME);
      this.tryLogin(server);
      if (ConfigManager.isQQOrWXPf()) LoadingView.show(0.1, LoadingType.MUST);
    }
    // After a login request, the automatic start mustn't send another. The return for a closed
    // server skips this line, so there the event is still heard.
    this.appRemoveEventListener(EventName.LOGIN_AUTO_START, this.onBtnStartHandler, this);
  }

  protected updateSelServerView(server: ServerVo): void {
    const { serverId, serverName, isRecommend, playerInfo } = server;
    this.gCurServerId = serverId;
    this.gIcon.source = LoginConst.getServerStatusIcon(server);
    // A server on which the player already has a role isn't marked, even if it is recommended.
    // Null clears the mark of the server shown before.
    this.gImgSelPic.source = isRecommend && !playerInfo ? 'login_json.xinTab_png' : null;
    this.gTxtServer.text = serverName;
    this.gTxtPlayer.text = playerInfo ? `Lv.${playerInfo.level}  ${playerInfo.name}` : '';
  }

  /** Whether the checkbox for the terms is ticked. If not, the player is told. */
  protected checkSelAgreement(): boolean {
    if (this.gAgreement.selected) return true;
    Message.show(LanguageUtil.getStaticLanguage(TEXT_AGREE_FIRST));
    return false;
  }

  protected tryLogin(server: ServerVo): void {
    // Saved before the event, so the choice is already stored when the listeners of LOGIN run.
    LoginManager.getInstance().saveLocalServerVo(server);
    this.dispatchEvent(new LumEvent(LoginView.LOGIN, server));
  }

  private sayClosed({ serverId }: ServerVo): void {
    // The notice is read from the present list before ASK_SERVERS asks for a new one.
    Alert.show({
      text: LoginManager.getInstance().getCurServerNotice(serverId),
      yes: LanguageUtil.getStaticLanguage(TEXT_OK),
    });
    this.dispatchEventWith(LoginView.ASK_SERVERS);
    this.visible = true;
  }

  private rest(): void {
    this.gIsTouched = false;
    this.gBtnStart.enabled = true;
  }

  private openServerList(): void {
    if (this.gServerList) return;
    const list = this.addChild(new ServerListView());
    list.servers = LoginManager.getInstance().channelList;
    list.addEventListener(ServerListView.SELECT, this.onSelectServer, this);
    list.once(ServerListView.CLOSED, this.closeServerList, this);
    // Set before the request, so that setSeverData() can pass the reply on to the open list. Until
    // then it shows the servers already known.
    this.gServerList = list;
    this.dispatchEventWith(LoginView.ASK_SERVERS);
  }

  private closeServerList(): void {
    this.gServerList?.removeFromParent();
    this.gServerList = null;
  }

  /**
   * Changes only the display and gCurServerId. The choice is stored when the player starts, in
   * tryLogin().
   */
  private onSelectServer({ data: server }: LumEvent<ServerVo>): void {
    this.updateSelServerView(server);
  }

  /** Opens the bulletin. If its text hasn't come yet, the window shows it later. */
  private popBulletin(): void {
    // Has to be set before onBulletin(), which does nothing without it.
    this.gBulletinPopped = true;
    this.onBulletin();
    this.appDispatcher(EventName.OPEN_NOTICE_VIEW, true);
  }

  /**
   * Runs for the opening and for each update of the bulletin. Once it has popped, the status goes
   * back to waiting, so the next active() doesn't open it again.
   */
  private onBulletin(): void {
    if (this.gBulletinPopped) LoginManager.getInstance().setNoticeStatus = BULLETIN_WAITS;
  }
}
