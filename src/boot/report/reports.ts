import { getDeviceModel, isIos } from '../page/device';
import { getDataXHR } from '../page/getDataXHR';
import { page } from '../page/page';
import type { StartParameters } from '../page/StartParameters';
import { ReportLoadingType } from './ReportLoadingType';
import { pairsText, signedUrl, unixTime } from './signedUrl';

/**
 * Reports to the operator that a step of the start was reached. Until the configuration is loaded, there is no address
 * for reports.
 */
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

/**
 * Reports to the operator how long something took. The time until the login is measured here; all others are passed in.
 */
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

/** Reports an error to the operator. */
export function reportBugLog(text: string): void {
  const { parameters, game_user_id, game_user_lv, build } = page;
  send('reportBugLogUrl', 'report_bug_key', {
    version: parameters?.main_ver || '1',
    devOS: parameters?.devOS,
    pf_id: parameters?.pf_id,
    device: getDeviceModel(),
    playerId: game_user_id,
    level: game_user_lv,
    // The build is added to the text, since the service has no field for it.
    content: build ? `${text} (build ${build})` : text,
    deviceTime: unixTime(),
  });
}

/**
 * Reports an error of a script, but each only once: an error in the frame loop comes thirty times a second, and a sheet
 * that can't be loaded is missed by each of its pictures.
 */
export function reportError(message: unknown, error: unknown): void {
  const stack = error instanceof Error ? error.stack : null;
  const cause = stack ? `${error}::${stack}` : `${message}`;
  if (page.reportedErrors.has(cause)) return;
  page.reportedErrors.add(cause);
  reportBugLog(`${message}::${stack}`);
}

function send(address: keyof StartParameters, key: keyof StartParameters, data: Record<string, unknown>): void {
  const { parameters } = page;
  const url = parameters?.[address];
  if (!url) return;
  getDataXHR(signedUrl(String(url), pairsText(data), parameters.time ?? 0, String(parameters[key] ?? '')));
}
