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
import { callNativeSdkRoleInfo, forgetRole } from '../page/nativeLogin';
import { page } from '../page/page';
import { onLocationReload } from '../page/reload';
import type { StartParameters } from '../page/StartParameters';
import * as shell from '../page/shell';
import { showFailure } from '../page/showFailure';
import { getProgressTipsdata } from '../page/tips';
import { reportBugLog, reportLoadingTime, reportStep } from '../report/reports';
import { clientSide } from './clientSide';
import { GAME_APP_TYPE } from './GAME_APP_TYPE';

/** An order from the order service. The whole record is passed on to the platform. */
export interface Order {
  order_id: string;
}

/** The data of a payment for the platform. */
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

/** The data about the player's role for the platform. The whole record is passed on. */
interface RoleReport {
  userId: string;
  userName: string;
  userLv: number;
}

declare global {
  /** Defined by pages that take payments themselves. */
  var sdkRecharge: ((record: PayRecord) => void) | undefined;
}

class Loaded {
  theme = false;
  subPackage = false;
  miniGameOffered = false;
}
const loaded = shared(Loaded);

/**
 * The only way from the client to its host: the page, the native app around it, or the platform of a mini game.
 * Functions that a host doesn't offer do nothing there.
 */
export class WebInterfaceUtil {
  /** Sent on the bus when the player's role is to be reported to the platform. The data is the reason. */
  static readonly EVENT_CALL_SDK_ROLEINFO_REPORT = 'EVENT_CALL_SDK_ROLEINFO_REPORT';

  /** One of `GAME_APP_TYPE`. */
  static getGameAppType(): number {
    return page.gameAppType;
  }

  /**
   * Everything that the page has found out about the player and the services. Null if there is no boot page, as in
   * tests.
   */
  static getLoginParameters(): StartParameters | null {
    return page.parameters;
  }

  /** The version of each file by its path; undefined if the page has no list. */
  static getVerData(): Record<string, number> | undefined {
    return page.verData;
  }

  static getChannelId(): string {
    return page.channelKey;
  }

  /**
   * Whether loading has to wait for `nativeSdkLoginSuccess`. That is so in a plain browser, whose page gets its
   * parameters a moment later.
   */
  static isStopGameStart(): boolean {
    return page.parameters !== null && page.gameAppType === GAME_APP_TYPE.WEB_PAGE;
  }

  /** Called when the page has an account to log in with, and again whenever that changes. */
  static nativeSdkLoginSuccess(_text: string): void {
    if (WebInterfaceUtil.isStopGameStart()) clientSide.start?.();
    // Testers choose their account in the client.
    else if (!page.parameters?.isDebug) clientSide.login?.();
  }

  /** Whether the start screen asks for the tap that opens the platform's login. */
  static isShowClickLogin(): boolean {
    return page.gameAppType === GAME_APP_TYPE.APP && !page.nativeLoginComplete;
  }

  /** True, since the skins are part of the program. */
  static isUseJsThm(): boolean {
    return true;
  }

  /** False, since pictures are loaded as normal files and not as compressed textures. */
  static isUseKTX(): boolean {
    return false;
  }

  /** Does nothing. Pictures are loaded with `fetch`, which handles other servers by itself. */
  static setImgCrossOrigin(): void {}

  static getGameLogoName(): string {
    return 'logo';
  }

  // Functions of the page.

  /** Moves the page's own loading bar, in percent. */
  static setLoadingProgress(percent: number): void {
    setLoadingProgress(percent);
  }

  static hideLoading(): void {
    hideLoading();
  }

  /** Shows a message over everything, even before any pictures are loaded. A tap removes it and calls `next`. */
  static showFailure(text: string, next: () => void): void {
    showFailure(text, next);
  }

  /** Reloads the page. */
  static reload(): void {
    if (globalThis.location) onLocationReload();
  }

  /** One of the tips for loading screens; empty until they are loaded. */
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

  /** Reports an error to the operator. */
  static callDispatchBugLog(text: string): void {
    reportBugLog(text);
  }

  static stopSound(): void {
    clientSide.stopSound?.();
  }

  static playSound(): void {
    clientSide.startSound?.();
  }

  // Functions for payments and roles.

  /** Whether payments aren't possible here. Then nothing is offered for money. */
  static isShieldRecharge(): boolean {
    return page.parameters !== null && page.gameAppType !== GAME_APP_TYPE.APP && !globalThis.sdkRecharge;
  }

  /** Asks the platform to take the payment for an order. The platform then informs the game server. */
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

  /** Does nothing, since the platform informs the game server about the payment. */
  static nativeSdkPayComplete(_text: string): void {}

  /** Sends the record to the app. All later reports to the operator carry the id, those of errors also the level. */
  static callSdkRoleInfo(report: RoleReport): void {
    callNativeSdkRoleInfo(JSON.stringify(report), report.userId, report.userName, report.userLv);
  }

  /** Call this when a login begins, so that reports don't carry the last player's id. */
  static forgetRole(): void {
    forgetRole();
  }

  // Functions of the app.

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

  /** Makes the app delete its stored files. */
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

  /** Makes the app look for a newer package and load it. The app shows the progress itself. */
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

  // Functions for the consent and the first screen.

  /** Whether the account still has to agree to the terms. */
  static isShowProtocolView(): boolean {
    // Testers choose their account in the client, so the page's answer may be about another one.
    if (page.parameters?.isDebug) checkHasShowProtocolView(ConfigManager.accname);
    return page.isShowProtocolView;
  }

  /** Stores the consent of an account. `consent` is a JSON text with its `user_id`. */
  static callAgreeProtocol(consent: string): void {
    callAgreeProtocol(consent);
  }

  static callRefuseProtocol(text: string): void {
    shell.callShell('callRefuseProtocol', text);
  }

  /** True, since players can always read the terms again. */
  static isSettingViewShowProtocol(): boolean {
    return true;
  }

  /** Whether the terms are those of `agreementPfId`. False, since each platform has its own. */
  static isLoadAgreement(): boolean {
    return false;
  }

  static agreementPfId(): number | null {
    return null;
  }

  /** Removes the pictures that the page and the app show until the client can show something. */
  static callHideStartBg(): void {
    hideLoading();
    shell.callShell('callHideStartBg', '');
    // A mark for programs that watch the page from outside, since they can't see into the canvas.
    if (typeof document !== 'undefined') document.body.dataset.ready = 'yes';
  }

  // The mini game that is played while the game loads.

  /** Whether to offer the mini game now. It is offered once, to new players who would only be waiting. */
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

  // Functions for mini games in QQ and WeChat.

  static CallWXLoadThmJs(): void {
    const done = () => {
      // The skins are requested twice, and a second event would start the game again.
      if (loaded.theme) return;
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
   * Asks a web service for a text. If there is no answer, the callback gets an empty one. `data` isn't sent, but passed
   * to the callback.
   */
  static getDataXHR<Data = undefined>(
    url: string,
    callback: (this: never, text: string, data: Data) => void,
    owner: unknown,
    options: { type?: string; data?: Data; cache?: RequestCache } = {},
  ): false | undefined {
    const { type = 'GET', data, cache } = options;
    // Errors are reported with the address, so its query is cut off: it may contain a key of the account.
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
