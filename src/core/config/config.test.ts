/*
 * Sends packed tables through the real loading path and checks what reaches the parsers, the bus
 * and the list of faults. `load` serves the bytes through a fake fetch and sets `isLoadedMustRes`,
 * which starts the decoding. It then keeps the event loop and the clock moving until the tables
 * are decoded or refused. Singletons are forgotten before each test, but parsers registered by an
 * earlier test stay, since they are in a map of their module.
 */
import { deflateSync } from 'node:zlib';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { packTables } from '#content/tables';
import { forgetSingles } from '#engine/base/single';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { amountsOf } from '#items/prop/amounts';
import { collectFaults } from '#test/faults';
import { GameDispatcher } from '../bus/GameDispatcher';
import type { LumEvent } from '../bus/LumEvent';
import { GameManager } from '../state/GameManager';
import { LanguageUtil } from '../text/LanguageUtil';
import { ConfigTable } from './ConfigTable';
import { GameConfigController } from './GameConfigController';
import { listParam, param } from './param';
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
  // All events go into one list, so that tests can check their order. The position is rounded
  // because it is computed as 0.7 + 0.29 * part.
  bus.addEventListener(GameConfigController.PROGRESS, ({ data }: LumEvent<number>) => heard.push(data.toFixed(2)));
  bus.addEventListener(GameConfigController.DAMAGED, () => heard.push('damaged'));
  game.addEventListener(GameManager.DECODED_CONFIG, () => heard.push('decoded'));
});

/** Makes the client load these tables, and waits for the result. */
async function load(packed: Uint8Array): Promise<void> {
  const resources = ResourceManager.getInstance();
  const config = { resources: [{ name: 'res_mpt', type: 'bin', url: 'res_mpt.bin' }] };
  resources.setFetch(async (url) => new Response(url === 'config' ? JSON.stringify(config) : new Uint8Array(packed)));
  await resources.loadConfig('config');
  await resources.load('res_mpt');
  game.isLoadedMustRes = true;
  // Ends on success, and also on refusal, since the controller then sets `isLoadedMustRes` back to
  // false.
  for (let i = 0; game.isLoadedMustRes && !game.isDecodedConfig; i++) {
    if (i > 100_000) throw new Error('the tables are never decoded');
    // The event loop has to turn for promises and stream reads, and the clock has to advance for
    // the pauses of `Slice`.
    await new Promise(setImmediate);
    clock.advance(1);
  }
}

test('each table goes to its feature, a few in a slice', async () => {
  const at: number[] = [];
  // Acts like a parser that works for 20 ms. `clock.ran` isn't moved by this work, so equal values
  // mean the same slice.
  const slow = () => {
    clock.now += 20;
    at.push(clock.ran);
  };
  for (const name of ['', '英雄', 'c']) registerTable(name, slow);
  // The test doesn't use the browser's unpacking, since its duration can't be predicted.
  vi.stubGlobal('DecompressionStream', undefined);
  await load(
    packTables(
      new Map<string, unknown>([
        ['sysParam', { 15: { num: 40 }, 16: { num: 60 }, 329: { num: [30, 7], des: '未开启' } }],
        ['', {}],
        ['英雄', {}],
        ['c', {}],
        ['language', { 5: { word: '好' } }],
      ]),
    ),
  ).finally(() => vi.unstubAllGlobals());
  // The first two parsers take 40 ms, which is over the limit of 30, so the third waits. The timer
  // counts from the last frame, hence 40 for the work plus 34 for the pause.
  expect(at.map((time) => time - at[0])).toEqual([0, 0, 40 + 34]);
  expect([heard[0], heard.length, heard.at(-1), faults.length]).toEqual(['0.70', 3, 'decoded', 0]);
  expect(Number(heard[1])).toBeGreaterThan(0.8);
  const params = SysParamManager.getInstance();
  // The price per second is parameter 16 divided by parameter 15: 60 / 40 = 1.5.
  expect([params.costMoneyUseTime, params.getSysParameter<number[]>(329), params.getSysParam(329)?.des]).toEqual([
    1.5,
    [30, 7],
    '未开启',
  ]);
  expect([params.getSysParam(1), params.getSysParameter(1), LanguageUtil.getLanguage(5)]).toEqual([null, null, '好']);
  // Once `isDecodedConfig` is set, a further request must not decode again or send events.
  game.isLoadedMustRes = true;
  await new Promise(setImmediate);
  expect(heard).toHaveLength(3);
});

test('a row that cannot be read costs that row alone, and a table that is misspelt is named', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  onTestFinished(() => log.mockRestore());
  let read: string[] = [];
  // Throws for row 2, as null can't be destructured, and for row 3, as 7 has no `map`.
  registerTable('heroes', (rows: Record<string, { skills: string[] }>) => {
    read = Object.values(rows).flatMap(({ skills }) => skills.map((skill) => skill));
  });
  await load(
    packTables(
      new Map<string, unknown>([
        ['heroes', { 1: { skills: ['a'] }, 2: null, 3: { skills: 7 }, 4: { skills: ['b'] } }],
        ['heros', {}],
        ['language', { 5: { word: '好' } }],
      ]),
    ),
  );
  // There is one fault for the whole table, not one per bad row. The last call of the parser gets
  // rows 1 and 4 together, so `read` holds both skills.
  expect([read, faults.length, LanguageUtil.getLanguage(5)]).toEqual([['a', 'b'], 1, '好']);
  const lines = log.mock.calls.map((words) => words.join(' '));
  expect(lines).toContain('rows that cannot be read: 2, 3');
  expect(lines).toContain('tables that nobody reads: heros');
  expect(lines.at(-1)).toMatch(/^tables that are missing:.* sysParam/);
});

test('a record takes its columns over in the form of its own fields', () => {
  class Offer {
    id = 0;
    price = 5;
    name = '';
    days: readonly number[] = [];
    goods: readonly { tid: number; count: number }[] = [];
  }
  const offers = new ConfigTable(Offer, 'id', { goods: amountsOf });
  const goods = { 1: { tid: 7, num: 2 }, 2: { tid: '8', count: '3' } };
  offers.parse({
    1: { price: '60', name: 9, days: { 1: 3, 2: 4 }, goods },
    2: { price: '', days: 0, goods: '' },
  } as never);
  // The id comes from the row's key. In row 2, an empty price keeps the default 5, while 0 and an
  // empty text become empty lists.
  expect(offers.all().map((offer) => ({ ...offer }))).toEqual([
    {
      id: 1,
      price: 60,
      name: '9',
      days: [3, 4],
      goods: [
        { tid: 7, count: 2 },
        { tid: 8, count: 3 },
      ],
    },
    { id: 2, price: 5, name: '', days: [], goods: [] },
  ]);
});

test('a parameter may be a number in a text, and a list may be written as a record, as its only number or as 0', () => {
  const cells = { 1: '86400', 2: { 1: 20, 2: 50 }, 3: 20, 4: 0, 5: '', 6: [[20, 30]] };
  const rows = Object.entries(cells).map(([id, num]) => [id, { num, des: '' }]);
  SysParamManager.getInstance().parseConfigData(Object.fromEntries(rows));
  // Parameter 3 is a bare 20 and becomes [20], but a bare 0 means an empty list. Parameter 7
  // doesn't exist and gives an empty list too.
  expect([param(1), ...[2, 3, 4, 5, 6, 7].map((id) => listParam(id))]).toEqual([
    86400,
    [20, 50],
    [20],
    [],
    [],
    [[20, 30]],
    [],
  ]);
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

/**
 * Packs one table by hand: two bytes for the name's length, six for the name, four for the size at
 * offset 8, then the body. `size` is written as given, so it can contradict the body.
 */
const record = (size: number, body: string) => {
  const bytes = Buffer.from(`\x06\0a.json\0\0\0\0${body}`);
  bytes.writeInt32LE(size, 8);
  return deflateSync(bytes);
};

// The altered stream differs only in its last byte, which belongs to zlib's checksum. The record
// of size 100 has only two bytes of body.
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
  // Works only because the refusal dropped the old reading and discarded the resource.
  await load(SOUND);
  expect([heard.at(-1), LanguageUtil.getLanguage(5)]).toEqual(['decoded', '好']);
});
