/*
 * Checks the digest, the signed reports and the loading times. The report test runs the real path
 * down to `network.fetch`, which is replaced by a function that keeps the addresses, while the
 * test of loading times spies on `WebInterfaceUtil` instead. `page` isn't reset between tests, so
 * the first report test relies on no address having been set before it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { sign } from '#sandbox/web/services';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';
import { LoginManager } from '../login/LoginManager';
import { network } from '../page/http';
import { page } from '../page/page';
import { md5 } from './md5';
import { ReportLoadingType } from './ReportLoadingType';
import { ReportStatisticsUtil } from './ReportStatisticsUtil';
import { ReportStep } from './ReportStep';
import { reportError } from './reports';

let asked: URL[];
beforeEach(() => {
  forgetSingles();
  asked = [];
  network.fetch = async (url) => {
    asked.push(new URL(url));
    return new Response('ok');
  };
});

/** The data of all reports since the last call. Also checks their signatures. */
function reported(key: string): string[] {
  // `splice(0)` empties the list, so the next call sees only newer reports. The signature is
  // checked before `deviceTime` is masked, since it covers the original text.
  return asked.splice(0).map(({ searchParams }) => {
    const [data, time, signature] = ['data', 'time', 'sign'].map((name) => searchParams.get(name)!);
    expect([time, signature]).toEqual(['17', sign(data, '17', key)]);
    return data.replace(/deviceTime=\d+/, 'deviceTime=now');
  });
}

// The last two texts have 80 and 60 bytes in UTF-8, so both are padded to two blocks. The Chinese
// one has only 20 characters, which would show a length counted in characters.
test.each([
  ['', 'd41d8cd98f00b204e9800998ecf8427e'],
  ['message digest', 'f96b697d7cb7938d525a2f31aaf161d0'],
  ['1234567890'.repeat(8), '57edf4a22be3c955ac49da2e2107b67a'],
  ['主公'.repeat(10), sign('主公'.repeat(10), '', '')],
])('the digest of "%s"', (text, digest) => expect(md5(text)).toBe(digest));

test('reports are signed, and sent once the page knows where to', () => {
  // Without an address `send` returns at once. These two reports are dropped, not sent later.
  ReportStatisticsUtil.reportStep(ReportStep.LOAD_PRELOAD);
  WebInterfaceUtil.callDispatchBugLog('lost');
  expect(asked).toEqual([]);

  page.parameters = { isDebug: 0, isUpdatePackage: 1, isLoadSubPackage: 0, devOS: 1, pf_id: '51', time: 17 };
  Object.assign(page.parameters, { reportUrl: 'a', report_sing_key: 'x', reportBugLogUrl: 'b', report_bug_key: 'y' });
  Object.assign(page, { device_model: 'Phone', device_imei: '35' });
  // No player is known yet, so `uuid` falls back to the device's 35, and the version to 1.
  ReportStatisticsUtil.reportStep(ReportStep.LOAD_PRELOAD);
  LoginManager.getInstance().gameUserId = '77';
  page.parameters.main_ver = '1.0.7';
  ReportStatisticsUtil.reportStep(ReportStep.GAME_INIT_COMPLETE);
  expect(reported('x')).toEqual([
    'version=1&devOS=1&device=Phone&uuid=35&pf_id=51&account_id=&player_id=0&ip=0.0.0.0&step=310&deviceTime=now',
    'version=1.0.7&devOS=1&device=Phone&uuid=77&pf_id=51&account_id=&player_id=77&ip=0.0.0.0&step=540&deviceTime=now',
  ]);
  page.build = '7';
  // The content has "&" and "=" of its own. It survives because `signedUrl` encodes the joined
  // data as a whole.
  WebInterfaceUtil.callDispatchBugLog('a&b=1 错');
  expect(reported('y')).toEqual([
    'version=1.0.7&devOS=1&pf_id=51&device=Phone&playerId=0&level=0&content=a&b=1 错 (build 7)&deviceTime=now',
  ]);
  const failure = new Error('HTTP 503');
  // The cause is built from the error and its stack, not from the message, so two messages with
  // one error make one request.
  for (const picture of ['a', 'b']) reportError(`picture ${picture}`, failure);
  expect(asked).toHaveLength(1);
});

test('a loading time counts from its start, unless something else began since or the account is old', () => {
  const report = vi.spyOn(WebInterfaceUtil, 'reportLoadingTime').mockReturnValue();
  const step = vi.spyOn(WebInterfaceUtil, 'reportStep').mockReturnValue();
  const { CREATE_ROLE, MUST } = ReportLoadingType;
  ReportStatisticsUtil.startLoading(CREATE_ROLE);
  Clock.getInstance().advance(250);
  ReportStatisticsUtil.reportLoadingTime(MUST);
  ReportStatisticsUtil.reportLoadingTime(CREATE_ROLE);
  ReportStatisticsUtil.NO_REPORT = true;
  ReportStatisticsUtil.reportLoadingTime(CREATE_ROLE);
  ConfigManager.serverID = 5;
  // The server is reported from `GET_ACCOUNT_INFO` on: step 410 still gets 0, step 420 gets 5.
  for (const number of [410, 420]) ReportStatisticsUtil.reportStep(number);
  expect(report.mock.calls).toEqual([[CREATE_ROLE, 250]]);
  expect(step.mock.calls).toEqual([
    [410, '', 0],
    [420, '', 5],
  ]);
  vi.restoreAllMocks();
});
