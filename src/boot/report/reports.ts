import { getDeviceModel, isIos } from '../page/device';
import { getDataXHR } from '../page/getDataXHR';
import { page } from '../page/page';
import type { StartParameters } from '../page/StartParameters';
import { ReportLoadingType } from './ReportLoadingType';
import { pairsText, signedUrl, unixTime } from './signedUrl';

/** Tells the operator how far a start got. Before the configuration is there, nobody knows whom to tell. */
export function reportStep(step: number, playerId?: string | number): void {
  const { parameters, game_user_id, device_imei } = page;
  const known = game_user_id === '0' ? device_imei : game_user_id;
  send('reportUrl', 'report_sing_key', {
    version: parameters?.main_ver || '1',
    devOS: parameters?.devOS,
    device: getDeviceModel(),
    uuid: playerId || known,
    pf_id: parameters?.pf_id,
    account_id: parameters?.user_name,
    player_id: playerId || game_user_id,
    ip: '0.0.0.0',
    step,
    deviceTime: unixTime(),
  });
}

/** Tells the operator how long something took; the way to the login is measured here. */
export function reportLoadingTime(kind: number, milliseconds: number): void {
  const { parameters, game_user_id, startTime } = page;
  send('reportLoadingTimeUrl', 'report_loading_time_sing_key', {
    version: parameters?.main_ver,
    devOS: isIos() ? 2 : 1,
    device: getDeviceModel(),
    uuid: game_user_id,
    pf_id: parameters?.pf_id,
    account_id: parameters?.user_name,
    ip: '0.0.0.0',
    load_type: kind,
    loading_time: kind === ReportLoadingType.LOGIN ? Date.now() - startTime : milliseconds,
    deviceTime: unixTime(),
  });
}

/** Tells the operator what went wrong. */
export function reportBugLog(text: string): void {
  const { parameters, game_user_id, game_user_lv, build } = page;
  send('reportBugLogUrl', 'report_bug_key', {
    version: parameters?.main_ver || '1',
    devOS: parameters?.devOS,
    pf_id: parameters?.pf_id,
    device: getDeviceModel(),
    playerId: game_user_id,
    level: game_user_lv,
    // Services know the fields above, so that the build has none of its own.
    content: build ? `${text} (build ${build})` : text,
    deviceTime: unixTime(),
  });
}

/** Reports what a script threw, once: a fault in the frame loop comes back thirty times a second. */
export function reportError(message: unknown, error: unknown): void {
  const text = `${message}::${error instanceof Error ? error.stack : null}`;
  if (page.reportedErrors.has(text)) return;
  page.reportedErrors.add(text);
  reportBugLog(text);
}

function send(address: keyof StartParameters, key: keyof StartParameters, data: Record<string, unknown>): void {
  const { parameters } = page;
  const url = parameters?.[address];
  if (!url) return;
  getDataXHR(signedUrl(String(url), pairsText(data), parameters.time ?? 0, String(parameters[key] ?? '')));
}
