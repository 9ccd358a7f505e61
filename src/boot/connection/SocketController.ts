import { SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import { isAnyAwaited } from '#core/wire/Attempt';
import { M_PING, M_SYS_KICE } from '#core/wire/messages';
import { Pings } from '#core/wire/Pings';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BinarySocket } from '#engine/net/BinarySocket';
import { Clock } from '#engine/time/Clock';
import { Alert } from '#ui/alert/Alert';
import { Message } from '#ui/message/Message';
import { ConfigManager } from '../login/ConfigManager';
import { hasNewRelease } from '../page/configuration';
import { ReportStatisticsUtil } from '../report/ReportStatisticsUtil';
import { ReportStep } from '../report/ReportStep';
import { backToLogin } from './backToLogin';
import { ReConnectView } from './ReConnectView';

/** All times are ticks of the shared timer, of which there are two a second. */
const NEXT_ATTEMPT = 10;
const NEXT_PING = 4;
const BEFORE_RECONNECTING = 2;
const GIVE_UP = 20;
/** So many pings after which nothing has come, and the connection is dead, whatever the browser believes of it. */
const SILENT_PINGS = 5;
/** Milliseconds from the connection to the player's data: on the engine's clock, where a frame that loads is short. */
const LONGEST_LOGIN = 30_000;

const TEXT_NO_CONNECTION = 1;
const TEXT_OK = 3;
/** What the player is told when the server sends him away, by its reason. */
const KICK_TEXTS: Readonly<Record<number, number>> = { 1: 5, 2: 11, 3: 12 };
const KICK_TEXT = 13;
const TEXT_RELEASE = 94;
const TEXT_SLOW = 95;
const TEXT_CHANGED = 96;
/** Milliseconds between two words about the same wait. */
const REMIND_AFTER = 1500;

/** Keeps the connection to the game server, and makes it anew when it is lost. */
export class SocketController extends Controller {
  /** Attempts at a connection before the player is told. */
  static readonly TRY_CONNECT_TIME = 6;

  /** The attempts since the game last started, or since the login. */
  private gTryToConnectSocketTime = 0;
  private gHasConnected = false;
  /** The connection was lost and made anew since the login. */
  private gTryToReConnect = false;
  private gReConnectView: ReConnectView | null = null;
  /** Pings that were sent since anything has come. */
  private unheard = 0;
  /** When the last ping was sent, on the engine's clock. */
  private lastPing = 0;
  private loginTimer = 0;
  /** When the player was last told that an answer is on its way, on the engine's clock. */
  private toldAt = Number.NEGATIVE_INFINITY;

  /** There has been a connection, and the client hasn't closed it itself. */
  get hasConnected(): boolean {
    return this.gHasConnected;
  }

  get isInFightMap(): boolean {
    return SceneManager.getInstance().inFightMap();
  }

  override listNotification(): void {
    this.addEventListener(EventName.CONNECT_SOCKET, this.startConnecting, this);
    this.addEventListener(EventName.GAME_START, this.onGameStart, this);
    this.addEventListener(EventName.HIDE_RECONNECT_VIEW, this.hideReconnectView, this);
    this.addEventListener(EventName.ANSWER_AWAITED, this.tellOfWait, this);
    this.addEventListener(EventName.OFFER_CHANGED, () => Message.show(LanguageUtil.getStaticLanguage(TEXT_CHANGED)));
    GameManager.getInstance().addEventListener(GameManager.GOT_PLAYER_DATA, this.stopAwaitingPlayer, this);
  }

  override registerMsgHandler(): void {
    this.socket.addEventListener(BinarySocket.DATA, this.onData, this);
    this.socket.addMsgListener(M_PING, this.onPing, this);
    this.socket.addMsgListener(M_SYS_KICE, this.onKick, this);
  }

  /** Ends the connection, and all that would bring it back. */
  closeSocket(): void {
    this.gHasConnected = false;
    this.gTryToReConnect = false;
    this.gTryToConnectSocketTime = 0;
    this.socket.removeEventListener(EngineEvent.CONNECT, this.onConnect, this);
    this.socket.removeEventListener(EngineEvent.CLOSE, this.onClose, this);
    this.socket.closeSocket();
    for (const callBack of [this.connectSocket, this.ping, this.tyrTryToReConnect]) Timer.remove(this, callBack);
    this.stopAwaitingPlayer();
    this.hideReconnectView();
  }

  /** Ends the connection and says why; the dialog leads to the login. */
  sendAway(text: string): void {
    this.closeSocket();
    // Nobody waits any more, and the cover would lie on what the player is told.
    this.gReConnectView?.removeFromParent();
    Alert.insist(text, LanguageUtil.getStaticLanguage(TEXT_OK), backToLogin);
  }

  private startConnecting(): void {
    ReportStatisticsUtil.reportStep(ReportStep.CONNECT_SOCKET);
    Timer.add(NEXT_ATTEMPT, 0, this, this.connectSocket);
    this.connectSocket();
  }

  private connectSocket(): void {
    ReportStatisticsUtil.reportStep(ReportStep.CONNECT_SOCKET);
    if (++this.gTryToConnectSocketTime > SocketController.TRY_CONNECT_TIME) {
      this.giveUp('  errorId:6');
      return;
    }
    this.socket.addEventListener(EngineEvent.CONNECT, this.onConnect, this);
    this.socket.addEventListener(EngineEvent.CLOSE, this.onClose, this);
    const { ip, port, getServerProxyUrl: proxy } = ConfigManager;
    console.log(`第${this.gTryToConnectSocketTime}次尝试连接socket，ip：${ip}，prot：${port}`);
    if (proxy) this.socket.connect(`${proxy}/wxs/${ip}/wxp/${port}`);
    else this.socket.connect(ip, port);
  }

  private onConnect(): void {
    this.gHasConnected = true;
    this.unheard = 0;
    Timer.remove(this, this.connectSocket);
    Timer.remove(this, this.tyrTryToReConnect);
    this.socket.removeEventListener(EngineEvent.CONNECT, this.onConnect, this);
    this.hideReconnectView();
    Timer.add(NEXT_PING, 0, this, this.ping);
    // A server may answer every ping and never the login.
    this.loginTimer = Clock.getInstance().setTimeout(this.giveUp, this, LONGEST_LOGIN, '  errorId:7');
    this.dispatcherEvent(EventName.SOCKET_CONNECT);
    // What comes with the player is counted from the server's time, and the first heartbeat is two seconds away.
    if (this.socket.connected) Pings.getInstance().send();
    this.lookForRelease();
  }

  /** Who was away when the server sent everybody to the new release comes back with the old one. */
  private async lookForRelease(): Promise<void> {
    if ((await hasNewRelease()) && this.gHasConnected) this.sendAway(LanguageUtil.getStaticLanguage(TEXT_RELEASE));
  }

  private ping(): void {
    // After a long frame the timer makes up for what it missed, and no answer can have come meanwhile.
    const { ran } = Clock.getInstance();
    if (ran === this.lastPing) return;
    this.lastPing = ran;
    if (this.unheard++ === SILENT_PINGS) {
      this.socket.closeSocket();
      return;
    }
    const pings = Pings.getInstance();
    if (pings.isAwaited && isAnyAwaited()) this.tellOfWait();
    pings.send();
  }

  /** On a slow line the answer to a ping comes behind all that was sent before it. */
  private onData(): void {
    this.unheard = 0;
  }

  /** Otherwise a button whose answer is on its way would seem dead, and the game with it. */
  private tellOfWait(): void {
    const { now } = Clock.getInstance();
    if (now - this.toldAt < REMIND_AFTER) return;
    this.toldAt = now;
    Message.show(LanguageUtil.getStaticLanguage(TEXT_SLOW));
  }

  private onPing({ time }: M_PING): void {
    GameManager.getInstance().serverDate = time;
  }

  private onClose(): void {
    this.stopAwaitingPlayer();
    this.dispatcherEvent(EventName.SOCKET_CLOSE);
    if (!this.gHasConnected) return;
    Timer.remove(this, this.ping);
    if (GameUtil.gameIsPauseStatus) backToLogin();
    else Timer.add(BEFORE_RECONNECTING, 1, this, this.tyrTryToReConnect);
  }

  private tyrTryToReConnect(): void {
    this.gReConnectView ??= new ReConnectView();
    this.gReConnectView.show();
    Timer.add(GIVE_UP, 1, this, this.onNoAttempt);
    this.gTryToReConnect = true;
    this.connectSocket();
  }

  /** The last attempt has neither succeeded nor failed. */
  private onNoAttempt(): void {
    this.giveUp('  errorId:7');
  }

  private giveUp(errorId: string): void {
    this.sendAway(LanguageUtil.getStaticLanguage(TEXT_NO_CONNECTION) + errorId);
  }

  private onKick({ value }: M_SYS_KICE): void {
    this.sendAway(LanguageUtil.getStaticLanguage(KICK_TEXTS[value.value] ?? KICK_TEXT));
  }

  private stopAwaitingPlayer(): void {
    Clock.getInstance().clearTimeout(this.loginTimer);
  }

  /** Comes again after each reconnection, once the player is logged in. */
  private onGameStart(): void {
    if (this.gTryToReConnect) {
      if (!this.isInFightMap) this.dispatcherEvent(EventName.SHOW_MAINCITY_MAP);
      this.dispatcherEvent(EventName.SOCKET_RECONNECT);
    }
    this.hideReconnectView();
    this.gTryToConnectSocketTime = 0;
  }

  private hideReconnectView(): void {
    Timer.remove(this, this.onNoAttempt);
    this.gReConnectView?.hide();
  }
}
