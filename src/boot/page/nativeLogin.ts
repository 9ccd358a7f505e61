import { reportStep } from '../report/reports';
import { unixTime } from '../report/signedUrl';
import { checkHasShowProtocolView } from './consent';
import { isIos } from './device';
import { page } from './page';
import { getQueryString, getQueryStringList } from './query';
import { callNativeGameFileError, callShell } from './shell';

/** The step under which each login in an app is reported. */
const STEP_LOGIN = 8;

/** The account's data from the app. Only Apple sends the last two values. */
interface NativeLogin {
  uid: string;
  key: string;
  identityToken?: string;
  authorizationCode?: string;
}

interface DeviceData {
  model: string;
  imei: string;
  versionCode?: string | number;
}

/** Called when the player has logged in at the platform, for the first time or with another account. */
export function nativeSdkLoginSuccess(text: string): void {
  const { uid, key, identityToken = '', authorizationCode = '' } = JSON.parse(text) as NativeLogin;
  Object.assign(page.parameters!, { user_name: uid, login_code: key, sid: key, identityToken, authorizationCode });
  page.nativeLoginComplete = true;
  forgetRole();
  if (page.isWebDebug === 0) {
    const values = { account_id: uid, sid: key, identityToken, authorizationCode, userID: uid };
    for (const [name, value] of Object.entries(values)) {
      page.windowLocationStr += `&${name}=${encodeURIComponent(value)}`;
    }
  }
  checkHasShowProtocolView(uid);
  callShell('callNativeHtmlSize', JSON.stringify({ x: globalThis.innerWidth, y: globalThis.innerHeight }));
  reportStep(STEP_LOGIN);
  checkEnterGame();
}

export function nativeGetChannel(channel: string): void {
  page.channelKey = channel;
}

export function nativeDeviceInfoData(text: string): void {
  const { model, imei, versionCode } = JSON.parse(text) as DeviceData;
  page.device_model = model;
  page.device_imei = imei;
  if (versionCode === undefined) return;
  page.versionCode = String(versionCode);
  page.parameters!.versionCode = `${versionCode}.${isIos() ? 2 : 1}`;
}

/** Reports the player's role to the platform. Its id, name and level are also stored for the client's own reports. */
export function callNativeSdkRoleInfo(report: string, playerId: string, playerName: string, playerLevel: number): void {
  page.game_user_id = playerId || '0';
  page.game_user_name = playerName || ' ';
  page.game_user_lv = playerLevel || 0;
  callShell('callNativeSdkRoleInfo', report);
}

/** From a new login until its role is known, reports name no player. The last one may belong to another account. */
export function forgetRole(): void {
  Object.assign(page, { game_user_id: '0', game_user_name: '', game_user_lv: 0 });
}

/** Passes the login on to the client, once the player has logged in and the client is running. */
export function checkEnterGame(): void {
  if (!page.nativeLoginComplete || !page.webLoadConfigComplete) return;
  page.startTime = Date.now();
  Object.assign(page.parameters!, {
    fcm: getQueryString('fcm'),
    pf_id: getQueryString('pf_id'),
    sign: getQueryString('sign'),
    pay_dev_id: getQueryString('pay_dev_id'),
    time: unixTime(),
    cdn_url: '',
  });
  getQueryStringList();
  try {
    page.client?.nativeSdkLoginSuccess('{}');
  } catch (error) {
    console.error('handing over the login', error);
    callNativeGameFileError();
  }
}
