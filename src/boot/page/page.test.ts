import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { ByteArray } from '#engine/bytes/ByteArray';
import { deflate } from '#engine/bytes/zlib';
import { readConfiguration, readVersions } from './files';
import { network } from './http';
import { page } from './page';
import { getQueryString } from './query';
import { onLocationReload } from './reload';
import type { PageSettings } from './settings';
import type { Program } from './startEngine';
import { startPage } from './startPage';

/** The calls that the app's shell has received, and those that the client has received. */
let calls: string[];
let files: Record<string, Uint8Array>;
let asked: string[];

beforeEach(() => {
  forgetSingles();
  calls = [];
  asked = [];
  files = {
    'config_quick_qzt2.sg': pack((bytes) =>
      writeText(bytes, JSON.stringify({ reportUrl: 'step', report_sing_key: 'k' })),
    ),
    'resource/assets/progress_tips.json': new TextEncoder().encode('["知"]'),
    'resource/fileTime.xx': pack((bytes) => writeText(bytes, '1.0.7')),
  };
  const store = new Map<string, string>();
  vi.stubGlobal('window', { addEventListener() {} });
  vi.stubGlobal('document', { getElementById: () => null, querySelector: () => null });
  vi.stubGlobal('localStorage', { getItem: (key: string) => store.get(key) ?? null, setItem: store.set.bind(store) });
  vi.stubGlobal('nativeShell', { call: (name: string, text: string) => calls.push(name + text) });
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  network.fetch = async (url) => {
    asked.push(decodeURIComponent(url.replace('http://localhost/', '')));
    const file = files[asked.at(-1)!.replace(/\?.*/, '')];
    return new Response(file as BodyInit, { status: file ? 200 : 404 });
  };
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function pack(write: (bytes: ByteArray) => void): Uint8Array {
  const bytes = new ByteArray();
  bytes.littleEndian = true;
  write(bytes);
  return deflate(bytes.toBytes());
}

function writeText(bytes: ByteArray, text: string): void {
  bytes.writeShort(new TextEncoder().encode(text).length);
  bytes.writeText(text);
}

async function open(settings: Partial<PageSettings> = {}): Promise<void> {
  const nativeSdkLoginSuccess = (text: string) => calls.push(`client${text}`);
  const program = { start: async () => {}, WebInterfaceUtil: { nativeSdkLoginSuccess } } as unknown as Program;
  startPage({ level: 'release', query: 'adult=1&pf_id=51&PAY_dev_id=1', ...settings }, async () => program);
  await settled();
}

async function settled(): Promise<void> {
  for (let i = 0; i < 10; i++) await new Promise(setImmediate);
}

/** Calls a function of the page as the app's shell does. */
function tell(callback: string, data: unknown): void {
  const text = typeof data === 'string' ? data : JSON.stringify(data);
  (Reflect.get(globalThis, callback) as (text: string) => void)(text);
}

test('the configuration is read to its last byte, and so are versions', () => {
  const text = `${'字'.repeat(21_844)}abc`;
  const packed = pack((bytes) => {
    writeText(bytes, text);
    bytes.writeInt(7);
  });
  expect(readConfiguration(packed)).toBe(text);

  const list = (...records: [string, number][]) =>
    pack((bytes) => {
      writeText(bytes, '1.0');
      for (const [path, version] of records) {
        writeText(bytes, path);
        bytes.writeInt(version);
        bytes.writeInt(12);
      }
    });
  expect(readVersions(list())).toEqual({ main: '1.0', files: {} });
  const { files } = readVersions(list(['main.js', 1], ['图.png', 0xffffffff], ['main.js', 2]));
  expect(files).toEqual({ 'main.js': 2, '图.png': 4294967295 });
});

test('the shell is asked in order, and the client gets each login once it runs', async () => {
  await open();
  expect(calls).toEqual([
    'callNativeDeviceInfoData',
    'callNativeGetChannel',
    'callNativeWebInitComplete',
    'callNativeEngineStart',
  ]);
  calls = [];
  tell('nativeGetChannel', '731');
  tell('nativeDeviceInfoData', { model: 'Phone', imei: '35', versionCode: 25 });
  tell('nativeSdkLoginSuccess', { uid: 'a&pf_id=1', key: 'k=1' });
  expect(calls).toEqual(['callNativeHtmlSize{}', 'client{}']);
  expect(page).toMatchObject({ channelKey: '731', device_model: 'Phone', isShowProtocolView: true });
  expect(page.parameters).toMatchObject({
    user_name: 'a&pf_id=1',
    sid: 'k=1',
    identityToken: '',
    pf_id: '51',
    pay_dev_id: '1',
    versionCode: '25.1',
    main_ver: '1.0.7',
    cdn_url: '',
  });
  expect([getQueryString('account_id'), getQueryString('id'), getQueryString('SID')]).toEqual([
    'a&pf_id=1',
    null,
    'k=1',
  ]);

  tell('callAgreeProtocol', { user_id: 'a&pf_id=1' });
  tell('nativeSdkLoginSuccess', { uid: 'a&pf_id=1', key: '' });
  expect(page.isShowProtocolView).toBe(false);
  tell('nativeSdkLoginSuccess', { uid: 'b', key: '' });
  expect([page.isShowProtocolView, calls.filter((call) => call === 'client{}').length]).toEqual([true, 3]);
});

test('a login before the configuration waits for it, and a plain page has its own', async () => {
  vi.stubGlobal('nativeShell', undefined);
  await open({ query: 'account_id=%E5%91%A8&pf_id=8' });
  expect([calls, page.parameters?.user_name, page.gameAppType]).toEqual([['client{}'], '周', 1]);
  expect(asked.filter((url) => url.startsWith('step'))).toHaveLength(1);
});

test('without a list of versions the client starts all the same', async () => {
  files['resource/fileTime.xx'] = new Uint8Array([120, 156, 1]);
  await open();
  expect(calls).toContain('callNativeEngineStart');
  expect([page.verData, page.parameters?.main_ver]).toEqual([undefined, undefined]);
});

test('a page without a server is reloaded once there is one, but not while nobody sees it', async () => {
  const cover = Object.assign(new EventTarget(), { append() {}, remove: vi.fn() });
  const site = Object.assign(new EventTarget(), { hidden: true, createElement: () => cover, body: cover });
  const reload = vi.fn();
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('document', site);
  vi.stubGlobal('location', { href: 'http://localhost/', protocol: 'http:', reload });
  let status = 503;
  network.fetch = async () => new Response(null, { status });
  await onLocationReload();
  status = 200;
  window.dispatchEvent(new Event('online'));
  await settled();
  expect(reload).not.toHaveBeenCalled();

  site.hidden = false;
  site.dispatchEvent(new Event('visibilitychange'));
  window.dispatchEvent(new Event('online'));
  await settled();
  expect([reload.mock.calls.length, cover.remove.mock.calls.length]).toEqual([1, 1]);
});
