import { deflateSync } from 'node:zlib';
import { beforeEach, expect, test, vi } from 'vitest';
import { packTables } from '#content/tables';
import { forgetSingles } from '#engine/base/single';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { collectFaults } from '#test/faults';
import { GameDispatcher } from '../bus/GameDispatcher';
import type { LumEvent } from '../bus/LumEvent';
import { GameManager } from '../state/GameManager';
import { LanguageUtil } from '../text/LanguageUtil';
import { GameConfigController } from './GameConfigController';
import './register';
import { SysParamManager } from './SysParamManager';
import { registerTable } from './tables';

let game: GameManager;
let clock: Clock;
let heard: unknown[];
let faults: unknown[];
beforeEach(() => {
  forgetSingles();
  game = GameManager.getInstance();
  clock = Clock.getInstance();
  heard = [];
  faults = collectFaults();
  GameConfigController.getInstance().init();
  const bus = GameDispatcher.getInstance();
  bus.addEventListener(GameConfigController.PROGRESS, ({ data }: LumEvent<number>) => heard.push(data.toFixed(2)));
  bus.addEventListener(GameConfigController.DAMAGED, () => heard.push('damaged'));
  game.addEventListener(GameManager.DECODED_CONFIG, () => heard.push('decoded'));
});

/** Has the client load these tables, and waits for what it says of them. */
async function load(packed: Uint8Array): Promise<void> {
  const resources = ResourceManager.getInstance();
  const config = { resources: [{ name: 'res_mpt', type: 'bin', url: 'res_mpt.bin' }] };
  resources.setFetch(async (url) => new Response(url === 'config' ? JSON.stringify(config) : new Uint8Array(packed)));
  await resources.loadConfig('config');
  await resources.load('res_mpt');
  game.isLoadedMustRes = true;
  for (let i = 0; game.isLoadedMustRes && !game.isDecodedConfig; i++) {
    if (i > 100_000) throw new Error('the tables are never decoded');
    await new Promise(setImmediate);
    clock.advance(1);
  }
}

test('each table goes to its feature, a few in a slice, and a feature that fails keeps no other from its own', async () => {
  const at: number[] = [];
  const slow = () => {
    clock.now += 20;
    at.push(clock.ran);
    if (at.length === 1) throw new Error('broken');
  };
  for (const name of ['', '英雄', 'c']) registerTable(name, slow);
  // The browser unpacks in its own time, which no test can tell in advance.
  vi.stubGlobal('DecompressionStream', undefined);
  await load(
    packTables(
      new Map<string, unknown>([
        ['sysParam', { 15: { num: 40 }, 16: { num: 60 }, 329: { num: [30, 7], des: '未开启' } }],
        ['', {}],
        ['英雄', {}],
        ['c', {}],
        ['nobody', {}],
        ['language', { 5: { word: '好' } }],
      ]),
    ),
  ).finally(() => vi.unstubAllGlobals());
  expect(at.map((time) => time - at[0])).toEqual([0, 0, 40 + 34]);
  expect([heard[0], heard.length, heard.at(-1), faults.length]).toEqual(['0.70', 3, 'decoded', 1]);
  expect(Number(heard[1])).toBeGreaterThan(0.8);
  const params = SysParamManager.getInstance();
  expect([params.costMoneyUseTime, params.getSysParameter<number[]>(329), params.getSysParam(329)?.des]).toEqual([
    1.5,
    [30, 7],
    '未开启',
  ]);
  expect([params.getSysParam(1), params.getSysParameter(1), LanguageUtil.getLanguage(5)]).toEqual([null, null, '好']);
  game.isLoadedMustRes = true;
  await new Promise(setImmediate);
  expect(heard).toHaveLength(3);
});

test('an empty resource is decoded at once', async () => {
  await load(deflateSync(''));
  expect(heard).toEqual(['0.70', '1.00', 'decoded']);
});

const SOUND = packTables(new Map([['language', { 5: { word: '好' } }]]));

test('a phone that cannot unpack by itself gets its tables too', async () => {
  vi.stubGlobal('DecompressionStream', undefined);
  await load(SOUND).finally(() => vi.unstubAllGlobals());
  expect([heard.at(-1), LanguageUtil.getLanguage(5)]).toEqual(['decoded', '好']);
});

const record = (size: number, body: string) => {
  const bytes = Buffer.from(`\x06\0a.json\0\0\0\0${body}`);
  bytes.writeInt32LE(size, 8);
  return deflateSync(bytes);
};

test.each([
  ['cut', SOUND.subarray(0, -6)],
  ['altered', SOUND.map((byte, at) => (at === SOUND.length - 1 ? byte ^ 1 : byte))],
  ['no stream', Buffer.from('<html>')],
  ['longer than it is', record(100, '{}')],
  ['of negative length', record(-1, '{}')],
  ['no JSON', record(2, '{x')],
])('a resource that is %s is refused, and a sound one is taken later', async (_, packed) => {
  await load(packed);
  expect([heard.at(-1), game.isDecodedConfig, faults.length]).toEqual(['damaged', false, 1]);
  clock.advance(1000);
  await load(SOUND);
  expect([heard.at(-1), LanguageUtil.getLanguage(5)]).toEqual(['decoded', '好']);
});
