/*
 * Brings the page up around a client that doesn't exist yet. `startPage` requests the program,
 * fills the shared `page` object and offers callbacks to the shell, and then hands over a login if
 * the page already has one. The client is reached through `page.client` when a callback runs. The
 * order matters: `page.parameters` must exist before `initGameWeb` writes into it, and the
 * callbacks are offered before the shell is asked for anything.
 */
import { LUM_SDK } from '../host/LUM_SDK';
import { SDKLibs } from '../host/SDKLibs';
import { reportError, reportStep } from '../report/reports';
import { unixTime } from '../report/signedUrl';
import { webLoadConfig } from './configuration';
import { callAgreeProtocol, checkHasShowProtocolView } from './consent';
import { isIos } from './device';
import { LEVELS } from './levels';
import { setLoadingProgress } from './loadingBar';
import { nativeDeviceInfoData, nativeGetChannel, nativeSdkLoginSuccess } from './nativeLogin';
import { page } from './page';
import { getQueryString } from './query';
import { onLocationReload } from './reload';
import type { PageSettings } from './settings';
import {
  addExternalInterface,
  callNativeDeviceInfoData,
  callNativeGetChannel,
  callNativeWebInitComplete,
} from './shell';
import { showFailure } from './showFailure';
import { loadProgram, type Program } from './startEngine';
import { loadProgressTips } from './tips';

/** The percentage that the page's own bar reaches before the client takes over. */
const UNTIL_CLIENT = 80;

/** Starts the page with its settings. After this, everything else runs when answers come. */
export function startPage(settings: PageSettings, load: () => Promise<Program>): void {
  // Both listeners come before the program is requested, so that uncaught errors during its
  // loading are reported too.
  window.addEventListener('error', ({ message, error }) => reportError(message, error));
  window.addEventListener('unhandledrejection', ({ reason }) => reportError(reason, reason));
  loadProgram(load);

  // An index into `LEVELS`, not a boolean. The level must be one of the names there: for another
  // one `findIndex` gives -1, and taking the flags from `LEVELS[-1]` throws.
  page.isWebDebug = LEVELS.findIndex(({ name }) => name === settings.level);
  page.windowLocationStr = settings.query;
  page.build = settings.build ?? '';
  const { isDebug, isUpdatePackage, isLoadSubPackage } = LEVELS[page.isWebDebug];
  page.parameters = { isDebug, isUpdatePackage, isLoadSubPackage };
  offerToShell();
  callNativeDeviceInfoData();
  checkScreenSize();
  initGameWeb();
  const login = settings.login ?? loginOfQuery();
  // The login is passed as text, the form that the shell's own callback takes. Without a login, a
  // page in a shell or mini game waits for its host, but a plain browser has nothing to wait for.
  if (login) nativeSdkLoginSuccess(JSON.stringify(login));
  else if (!globalThis.nativeShell && !globalThis.miniGameHost)
    showFailure('请从游戏应用或游戏平台进入', onLocationReload);
  callNativeWebInitComplete();

  setLoadingProgress(UNTIL_CLIENT);
  loadProgressTips();
}

function offerToShell(): void {
  const callbacks: Record<string, (text: string) => void> = {
    // `page.client` is looked up at each call, so a client that is set later is found. Calls
    // before that are dropped, not kept.
    nativeUpdatePackageProgress: (text) => page.client?.nativeUpdatePackageProgress(text),
    nativeUpdatePackageComplete: (text) => page.client?.nativeUpdatePackageComplete(text),
    nativeLoadSubPackageComplete: (text) => page.client?.nativeLoadSubPackageComplete(text),
    nativeSdkLoginSuccess,
    nativeSdkPayComplete: (text) => page.client?.nativeSdkPayComplete(text),
    nativeSdkLoginOut: (text) => page.client?.nativeSdkLoginOut(text),
    nativeGetChannel,
    nativeDeviceInfoData,
    nativeClickBackKey: (text) => page.client?.nativeClickBackKey(text),
    nativeReportStepInfo: (step) => reportStep(Number(step)),
    checkHasShowProtocolView,
    callAgreeProtocol,
    onLocationReload,
    stopSound: () => page.client?.stopSound(),
    playSound: () => page.client?.playSound(),
  };
  for (const [name, callback] of Object.entries(callbacks)) addExternalInterface(name, callback);
  Object.assign(globalThis, { LUM_SDK, SDKLibs });
}

function initGameWeb(): void {
  page.parameters!.devOS = isIos() ? 2 : 1;
  callNativeGetChannel();
  page.parameters!.pf_id = getQueryString('pf_id');
  // Taken once: `send` in reports.ts signs its requests with this time, while `deviceTime` is read
  // anew for each report.
  page.parameters!.time = unixTime();
  window.addEventListener('resize', checkScreenSize);
  webLoadConfig();
}

/** The login in a plain browser. The portal that serves the page has written the player's account into the page. */
function loginOfQuery(): PageSettings['login'] {
  const uid = globalThis.nativeShell ? null : getQueryString('account_id');
  // A missing or empty account gives no login, but a missing `sid` still gives one, with an empty
  // key.
  return uid ? { uid, key: getQueryString('sid') ?? '' } : undefined;
}

/** Adapts the size of the elements that a host's own page has around the game. */
function checkScreenSize(): void {
  const main = document.getElementById('main');
  if (!main) return;
  const { clientWidth, clientHeight } = document.body;
  // The smaller ratio wins, so that both dimensions fit, and it is rounded down to hundredths. A
  // body of 1000 by 900 gives 1.56 and 0.792, so the zoom is 0.79.
  main.style.setProperty('zoom', String(Math.floor(Math.min(clientWidth / 640, clientHeight / 1136) * 100) / 100));
}
