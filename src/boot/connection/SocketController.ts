import { SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import { awaitRenewal, isAnyAwaited } from '#core/wire/Attempt';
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

/** These times are ticks of the shared timer, which runs twice a second. */
const NEXT_ATTEMPT = 10;
const NEXT_PING = 4;
const BEFORE_RECONNECTING = 2;
const GIVE_UP = 20;
/**
 * If nothing has come after this many pings, the connection counts as lost, even if the browser still reports it as
 * open.
 */
const SILENT_PINGS = 5;
/**
 * The longest time in milliseconds from the connection until the player's data has come. It is measured on the engine's
 * clock, on which a frame that was blocked by loading counts only for a moment.
 */
const LONGEST_LOGIN = 30_000;

const TEXT_NO_CONNECTION = 1;
const TEXT_OK = 3;
/** The texts for the reasons for which the server can disconnect a player. */
const KICK_TEXTS: Readonly<Record<number, number>> = { 1: 5, 2: 11, 3: 12 };
const KICK_TEXT = 13;
const TEXT_RELEASE = 94;
const TEXT_SLOW = 95;
const TEXT_CHANGED = 96;
/** Milliseconds between two messages about the same wait. */
const REMIND_AFTER = 1500;

/** Keeps the connection to the game server, and reconnects when it is lost. */
export class SocketController extends Controller {
  /** The number of attempts to connect before the player is told about the failure. */
  static readonly TRY_CONNECT_TIME = 6;

  /** The number of attempts since the last start of the game or since the login. */
  private gTryToConnectSocketTime = 0;
  private gHasConnected = false;
  /** Whether there was a reconnection since the login. */
  private gTryToReConnect = false;
  private gReConnectView: ReConnectView | null = null;
  /** The number of pings that were sent since the last data came. */
  private unheard = 0;
  /** When the last ping was sent, on the engine's clock. */
  private lastPing = 0;
  private loginTimer = 0;
  /** When the player was last told to wait for an answer, on the engine's clock. */
  private toldAt = Number.NEGATIVE_INFINITY;
  /** Whether the text about the wait also answers a tap for which nothing was sent. */
  private answersTap = false;

  /** Whether there was a connection that the client hasn't closed itself. It may be lost at the moment. */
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
    this.addEventListener(EventName.ANSWER_AWAITED, ({ data: isHeldBack }) => this.tellOfWait(isHeldBack));
    this.addEventListener(EventName.NOTHING_AWAITED, this.endWait, this);
    this.addEventListener(EventName.OFFER_CHANGED, () => Message.show(LanguageUtil.getStaticLanguage(TEXT_CHANGED)));
    GameManager.getInstance().addEventListener(GameManager.GOT_PLAYER_DATA, this.onPlayer, this);
  }

  override registerMsgHandler(): void {
    this.socket.addEventListener(BinarySocket.DATA, this.onData, this);
    this.socket.addMsgListener(M_PING, this.onPing, this);
    this.socket.addMsgListener(M_SYS_KICE, this.onKick, this);
  }

  /** Closes the connection, and stops all attempts to reconnect. */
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

  /** Closes the connection and shows the reason in a dialog, which leads to the login. */
  sendAway(text: string): void {
    this.closeSocket();
    // The cover is removed, since it would hide the dialog.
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
    // The cover stays, since the server ignores all orders until the player is logged in again.
    Timer.remove(this, this.onNoAttempt);
    Timer.add(NEXT_PING, 0, this, this.ping);
    // The login has a time limit of its own, since a server may answer pings but not the login.
    this.loginTimer = Clock.getInstance().setTimeout(this.giveUp, this, LONGEST_LOGIN, '  errorId:7');
    this.dispatcherEvent(EventName.SOCKET_CONNECT);
    // The first ping is sent at once, since its answer has the server's time, which the player's data needs. The timer
    // would send it only after two seconds.
    if (this.socket.connected) Pings.getInstance().send();
    this.lookForRelease();
  }

  /**
   * After a release, the server disconnects everybody. A player who wasn't connected then still has the old client, and
   * is sent to the login here.
   */
  private async lookForRelease(): Promise<void> {
    if ((await hasNewRelease()) && this.gHasConnected) this.sendAway(LanguageUtil.getStaticLanguage(TEXT_RELEASE));
  }

  private ping(): void {
    // After a long frame the timer runs several times in a row. Only the first counts, since no answer can have come in
    // between.
    const { ran } = Clock.getInstance();
    if (ran === this.lastPing) return;
    this.lastPing = ran;
    if (this.unheard++ === SILENT_PINGS) {
      this.socket.closeSocket();
      return;
    }
    const pings = Pings.getInstance();
    if (pings.isAwaited && isAnyAwaited()) this.tellOfWait(false);
    pings.send();
  }

  /**
   * Any data counts as a sign that the connection is alive. On a slow line, the answer to a ping may wait behind much
   * other data.
   */
  private onData(): void {
    this.unheard = 0;
  }

  /** Tells the player to wait for an answer. Without this, a button that was tapped would seem to do nothing. */
  private tellOfWait(isHeldBack: boolean): void {
    this.answersTap ||= isHeldBack;
    const { now } = Clock.getInstance();
    if (now - this.toldAt < REMIND_AFTER) return;
    this.toldAt = now;
    Message.show(LanguageUtil.getStaticLanguage(TEXT_SLOW));
  }

  /**
   * Takes the text about the wait away, since it would still be there beside what the answer has brought. If it answers
   * a tap, it stays as long as any other text.
   */
  private endWait(): void {
    if (!this.answersTap) {
      this.toldAt = Number.NEGATIVE_INFINITY;
      Message.hide(LanguageUtil.getStaticLanguage(TEXT_SLOW));
    }
    this.answersTap = false;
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

  /** Runs when the last attempt has neither succeeded nor failed. */
  private onNoAttempt(): void {
    this.giveUp('  errorId:7');
  }

  private giveUp(errorId: string): void {
    this.sendAway(LanguageUtil.getStaticLanguage(TEXT_NO_CONNECTION) + errorId);
  }

  private onKick({ value }: M_SYS_KICE): void {
    this.sendAway(LanguageUtil.getStaticLanguage(KICK_TEXTS[value.value] ?? KICK_TEXT));
  }

  private onPlayer(): void {
    this.stopAwaitingPlayer();
    this.hideReconnectView();
  }

  private stopAwaitingPlayer(): void {
    Clock.getInstance().clearTimeout(this.loginTimer);
  }

  /** Runs once the player is logged in, also after each reconnection. */
  private onGameStart(): void {
    if (this.gTryToReConnect) {
      if (!this.isInFightMap) this.dispatcherEvent(EventName.SHOW_MAINCITY_MAP);
      this.dispatcherEvent(EventName.SOCKET_RECONNECT);
      // The features ask for their state later in this frame.
      Clock.getInstance().setTimeout(awaitRenewal, null, 0);
    }
    this.hideReconnectView();
    this.gTryToConnectSocketTime = 0;
  }

  private hideReconnectView(): void {
    Timer.remove(this, this.onNoAttempt);
    this.gReConnectView?.hide();
  }
}
