import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { shared } from '#engine/base/single';
import { guarded } from '#engine/time/guarded';
import { ConfigManager } from '../login/ConfigManager';
import { LoginManager } from '../login/LoginManager';
import { callAgreeProtocol, checkHasShowProtocolView } from '../page/consent';
import { copyToClipboard } from '../page/device';
import { request } from '../page/http';
import { hideLoading, setLoadingProgress } from '../page/loadingBar';
import { callNativeSdkRoleInfo } from '../page/nativeLogin';
import { page } from '../page/page';
import { onLocationReload } from '../page/reload';
import type { StartParameters } from '../page/StartParameters';
import * as shell from '../page/shell';
import { showFailure } from '../page/showFailure';
import { getProgressTipsdata } from '../page/tips';
import { reportBugLog, reportLoadingTime, reportStep } from '../report/reports';
import { clientSide } from './clientSide';
import { GAME_APP_TYPE } from './GAME_APP_TYPE';

/** What the order service grants; the platform gets all of it back. */
export interface Order {
  order_id: string;
}

/** What the platform is told to take a payment. */
export interface PayRecord {
  orderId: string;
  productId: string | number;
  productName: string;
  serverId: number;
  serverName: string;
  userId: string;
  userName: string;
  userLv: number;
  accountId: string;
  pfId: number;
  channelId: string;
  money: number;
  backData: Order;
}

/** What the platform is told about the player's role; all of it is passed on. */
interface RoleReport {
  userId: string;
  userName: string;
  userLv: number;
}

declare global {
  /** Pages that take payments themselves define it. */
  var sdkRecharge: ((record: PayRecord) => void) | undefined;
}

class Loaded {
  theme = false;
  subPackage = false;
  miniGameOffered = false;
}
const loaded = shared(Loaded);

/**
 * The client's only door to what it runs in: the page, the native app behind it, and the platforms of mini games.
 * Whatever a host doesn't offer does nothing there.
 */
export class WebInterfaceUtil {
  /** On the global bus: the platform wants to hear about the player's role; the data says why. */
  static readonly EVENT_CALL_SDK_ROLEINFO_REPORT = 'EVENT_CALL_SDK_ROLEINFO_REPORT';

  /** One of `GAME_APP_TYPE`. */
  static getGameAppType(): number {
    return page.gameAppType;
  }

  /** All that the page has found out; null where there is no boot page, as in tests. */
  static getLoginParameters(): StartParameters | null {
    return page.parameters;
  }

  /** The version of each file by its path; absent without a list. */
  static getVerData(): Record<string, number> | undefined {
    return page.verData;
  }

  static getChannelId(): string {
    return page.channelKey;
  }

  /** Whether loading begins with the login: a plain page has the account at once, and its parameters a moment later. */
  static isStopGameStart(): boolean {
    return page.parameters !== null && page.gameAppType === GAME_APP_TYPE.WEB_PAGE;
  }

  /** The page has an account to log in with; called again whenever that changes. */
  static nativeSdkLoginSuccess(_text: string): void {
    if (WebInterfaceUtil.isStopGameStart()) clientSide.start?.();
    // Testers choose their account in the client.
    else if (!page.parameters?.isDebug) clientSide.login?.();
  }

  /** Whether the start screen asks for the tap that opens the platform's login. */
  static isShowClickLogin(): boolean {
    return page.gameAppType === GAME_APP_TYPE.APP && !page.nativeLoginComplete;
  }

  /** The skins are part of the program. */
  static isUseJsThm(): boolean {
    return true;
  }

  /** Pictures come as they are, not as compressed textures. */
  static isUseKTX(): boolean {
    return false;
  }

  /** Nothing is left to set: pictures are fetched, which asks other servers for their leave by itself. */
  static setImgCrossOrigin(): void {}

  static getGameLogoName(): string {
    return 'logo';
  }

  // What the page does.

  /** Moves the page's own loading bar, in percent. */
  static setLoadingProgress(percent: number): void {
    setLoadingProgress(percent);
  }

  static hideLoading(): void {
    hideLoading();
  }

  /** Says something over everything, also before there are pictures; a tap takes it away and leads on. */
  static showFailure(text: string, next: () => void): void {
    showFailure(text, next);
  }

  /** Begins anew with the page. */
  static reload(): void {
    if (globalThis.location) onLocationReload();
  }

  /** One of the tips that are shown while something loads; empty before they are there. */
  static getProgressTipsdata(): string {
    return getProgressTipsdata();
  }

  static copyToClipboard(text: string): void {
    copyToClipboard(text);
  }

  static reportStep(step: number, playerId?: string | number, _serverId?: number): void {
    reportStep(step, playerId);
  }

  static reportLoadingTime(kind: number, milliseconds: number): void {
    reportLoadingTime(kind, milliseconds);
  }

  /** Tells the operator what went wrong. */
  static callDispatchBugLog(text: string): void {
    reportBugLog(text);
  }

  static stopSound(): void {
    clientSide.stopSound?.();
  }

  static playSound(): void {
    clientSide.startSound?.();
  }

  // Payments and roles.

  /** Whether nobody here takes payments, so that nothing is offered for money. */
  static isShieldRecharge(): boolean {
    return page.parameters !== null && page.gameAppType !== GAME_APP_TYPE.APP && !globalThis.sdkRecharge;
  }

  /** Asks the platform to take the payment for an order; the game server hears of it from there. */
  static callSdkPay(
    order: Order,
    productId: string | number,
    productName: string,
    money: number,
    userId = '',
    userName = '',
    userLv = 0,
  ): void {
    const record: PayRecord = {
      orderId: order.order_id,
      productId,
      productName,
      serverId: ConfigManager.serverID,
      serverName: ConfigManager.serverName,
      userId,
      userName,
      userLv: userLv || 1,
      accountId: ConfigManager.accname,
      pfId: ConfigManager.pf_id,
      channelId: WebInterfaceUtil.getChannelId(),
      money,
      backData: order,
    };
    globalThis.sdkRecharge?.(record);
    shell.callNativeSdkPay(JSON.stringify(record));
  }

  /** Tells the store of iOS which products there are. */
  static initPayment(productIds: readonly string[]): void {
    shell.callShell('initPayment', JSON.stringify(productIds));
  }

  /** Nothing is left to do: the game server hears of the payment from the platform. */
  static nativeSdkPayComplete(_text: string): void {}

  /** Tells the platform about the player's role. */
  static callSdkRoleInfo(report: RoleReport): void {
    callNativeSdkRoleInfo(JSON.stringify(report), report.userId, report.userName, report.userLv);
  }

  // What the app does.

  static callNativeAppRestart(text: string): void {
    shell.callNativeAppRestart(text);
  }

  static callNativeExit(text: string): void {
    shell.callNativeExit(text);
  }

  static callNativeAppExit(text: string): void {
    shell.callNativeExit(text);
  }

  static callNativeOpenBrowser(address: string): void {
    shell.callNativeOpenBrowser(address);
  }

  /** Has the files thrown away that the app keeps. */
  static callNativeClearPreloadFolder(text?: string): void {
    shell.callNativeClearPreloadFolder(text);
  }

  /** Opens the platform's login. */
  static callNativeSdkLogin(text: string): void {
    shell.callNativeSdkLogin(text);
  }

  /** Logs out at the platform, which then calls `nativeSdkLoginOut`. */
  static callNativeSdkLoginout(text: string): void {
    shell.callNativeSdkLoginout(text);
  }

  /** Lets the player choose another account. */
  static callNativeSdkSwitchLogin(text: string): void {
    shell.callNativeSdkSwitchLogin(text);
  }

  /** Has the app look for a newer package and load it; it shows by itself how that goes. */
  static callNativeToUpdatePackage(text: string): void {
    shell.callNativeToUpdatePackage(text);
  }

  static nativeClickBackKey(_text: string): void {
    clientSide.goBack?.();
  }

  static nativeSdkLoginOut(_text: string): void {
    clientSide.logout?.();
  }

  static nativeUpdatePackageProgress(text: string): void {
    console.log(`package update: ${text}`);
  }

  static nativeUpdatePackageComplete(text: string): void {
    console.log(`package updated: ${text}`);
  }

  static nativeLoadSubPackageComplete(_text: string): void {
    WebInterfaceUtil.subPackageLoaded();
  }

  // Consent and the first screen.

  /** Whether the account must still agree to the terms. */
  static isShowProtocolView(): boolean {
    // Testers choose their account after the page has asked about the one that it had.
    if (page.parameters?.isDebug) checkHasShowProtocolView(ConfigManager.accname);
    return page.isShowProtocolView;
  }

  /** Keeps the consent of the account that the JSON text names as `user_id`. */
  static callAgreeProtocol(consent: string): void {
    callAgreeProtocol(consent);
  }

  static callRefuseProtocol(text: string): void {
    shell.callShell('callRefuseProtocol', text);
  }

  /** Players can always read again what they have agreed to. */
  static isSettingViewShowProtocol(): boolean {
    return true;
  }

  /** Whether the terms are those of `agreementPfId`; otherwise each platform has its own. */
  static isLoadAgreement(): boolean {
    return false;
  }

  static agreementPfId(): number | null {
    return null;
  }

  /** What the page and the app show until the client has something to show. */
  static callHideStartBg(): void {
    hideLoading();
    shell.callShell('callHideStartBg', '');
    // Whoever watches the page from outside can't see into the canvas.
    if (typeof document !== 'undefined') document.body.dataset.ready = 'yes';
  }

  // The game that shortens the loading.

  /** Whether to offer it now: once, to new players who have nothing else to do while the rest loads. */
  static isPlayMiniGame(): boolean {
    const waits = LoginManager.getInstance().isCreatRole || ConfigManager.isAutoCreatRole();
    if (loaded.miniGameOffered || ConfigManager.zc !== 0 || !waits) return false;
    loaded.miniGameOffered = true;
    return true;
  }

  static callPlayMiniGame(): void {
    if (clientSide.playMiniGame) clientSide.playMiniGame();
    else WebInterfaceUtil.miniGamePlayComplete();
  }

  static miniGamePlayComplete(): void {
    dispatch(EventName.PLAY_MINIGAME_COMPLETE);
  }

  // QQ and WeChat.

  static CallWXLoadThmJs(): void {
    const done = () => {
      loaded.theme = true;
      dispatch(EventName.WX_THMJS_COMPLETE);
    };
    const { miniGameHost } = globalThis;
    if (miniGameHost?.loadTheme) miniGameHost.loadTheme(done);
    else done();
  }

  static getWxIsLoadThmJs(): boolean {
    return loaded.theme;
  }

  static CallWXLoadSubPack(): void {
    const { miniGameHost } = globalThis;
    if (miniGameHost?.loadSubPackage) miniGameHost.loadSubPackage(WebInterfaceUtil.subPackageLoaded);
    else WebInterfaceUtil.subPackageLoaded();
  }

  static getWxIsLoadSubPackage(): boolean {
    return loaded.subPackage;
  }

  static callWxShareMessage(text: string, picture: number, address: string): void {
    globalThis.miniGameHost?.share?.(text, picture, address);
  }

  static callWxTriggerGC(): void {
    globalThis.miniGameHost?.collectGarbage?.();
  }

  /**
   * Asks a web service for a text. When nobody answers, the callback gets an empty one; `data` isn't sent, but
   * handed back to the callback.
   */
  static getDataXHR<Data = undefined>(
    url: string,
    callback: (this: never, text: string, data: Data) => void,
    owner: unknown,
    options: { type?: string; data?: Data; cache?: RequestCache } = {},
  ): false | undefined {
    const { type = 'GET', data, cache } = options;
    // What follows the address may be a key of the account, and faults are reported.
    const [service] = url.split('?');
    const answer = (text: string) => guarded(callback, owner, data === undefined ? [text] : [text, data], service);
    try {
      request(url, (response) => response.text(), { method: type, cache }).then(answer, () => answer(''));
      return undefined;
    } catch {
      clientSide.showBrokenRequest?.();
      dispatch(EventName.HIDE_RECONNECT_VIEW);
      return false;
    }
  }

  private static subPackageLoaded(this: void): void {
    loaded.subPackage = true;
    clientSide.subPackageLoaded?.();
  }
}

function dispatch(type: Signal): void {
  GameDispatcher.getInstance().dispatchEvent(new LumEvent(type));
}
