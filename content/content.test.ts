/*
 * Checks the produced content from the client's side: listings, sheets, clips, sounds and packed
 * tables are asked for by address and read back. The resource listing is loaded once, before the
 * tests are defined, and the first two tests share it. The later tests turn to the parts behind
 * `produce`: merging definitions, choosing a recipe, noting plain tiles and caching. Some of these
 * keep state for the whole module, so the tests empty it or use a made-up table before they
 * measure.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { inflateSync } from 'node:zlib';
import { loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { Cache } from './cache';
import { merge } from './definitions';
import { plainTiles, produce } from './index';
import { nameOf, takeLooks } from './lookUp';
import { addressRecipe, claim } from './recipes';
import { packTables, rowsOf, tableFaults } from './tables';

interface Listed {
  groups: { name: string; keys: string[] }[];
  resources: { name: string; type: string; url: string }[];
}

/**
 * When `produce` gives nothing, the text becomes "undefined", which JSON.parse refuses, so a
 * missing file fails here.
 */
const read = async (path: string) => JSON.parse(String((await produce(path))?.body));
const { groups, resources }: Listed = await read('default.res.json');

test('groups name what there is, once', () => {
  const names = resources.map(({ name }) => name);
  // Keeps second and later occurrences, so a failure prints the repeated names themselves.
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
  expect(groups.flatMap(({ keys }) => keys).filter((key) => !names.includes(key))).toEqual([]);
});

test('every frame of every sheet has its place', async () => {
  for (const { name, url } of resources.filter(({ type }) => type === 'sheet' || type === 'font')) {
    const frames: Record<string, { x: number; y: number; w: number; h: number }> = (await read(url)).frames;
    const wrong = Object.entries(frames).filter(
      ([, { x, y, w, h }]) => !(x >= 0 && y >= 0 && w > 0 && h > 0 && x + w < 4096 && y + h < 4096),
    );
    // The sheet's name is compared along with the faults only so that a failure tells which sheet
    // is wrong.
    expect({ name, wrong }).toEqual({ name, wrong: [] });
  }
});

test('a picture comes for every kind of name, also for one that nobody thought of', async () => {
  const sheet = await read('assets/sheet/skin_button.json');
  const picture = await loadImage((await produce('assets/sheet/skin_button.png'))?.body as Buffer);
  for (const { x, y, w, h } of Object.values<Record<'x' | 'y' | 'w' | 'h', number>>(sheet.frames)) {
    expect([x + w <= picture.width, y + h <= picture.height]).toEqual([true, true]);
  }
  const clip = await read('assets/effect/button/gleam.json');
  // `res` is keyed by frame name, so two frames sharing a name would make it shorter than the
  // frame list.
  expect(Object.keys(clip.res)).toHaveLength(clip.mc.clip.frames.length);
  for (const path of [
    'assets/effect/button/gleam.png',
    'assets/model/8005/run-3.png',
    'assets/image/hero/head/17.png',
    'assets/map/mainCity/2_5.jpg',
    'assets/some/where/never heard of.png',
  ]) {
    expect((await loadImage((await produce(path))?.body as Buffer)).width).toBeGreaterThan(8);
  }
  // The address ends in mp3, yet the bytes begin with the mark of a RIFF container.
  expect((await produce('assets/sound/coins.mp3'))?.body.toString('latin1', 0, 4)).toBe('RIFF');
});

test('tables are packed as the client reads them', () => {
  const bytes = inflateSync(packTables());
  const tables: Record<string, Record<string, Record<string, unknown>>> = {};
  let at = 0;
  // Lengths count bytes, not characters: '确定' is two characters but six bytes. The position moves
  // first, so the slice is taken backwards from it.
  const take = (length: number) => {
    at += length;
    return bytes.toString('utf8', at - length, at);
  };
  while (at < bytes.length) {
    // Each table is a two-byte length, its name, a four-byte length and its JSON, all
    // little-endian. `at` passes the length before `take` is called, since `take` reads from
    // wherever `at` stands.
    at += 2;
    const name = take(bytes.readUInt16LE(at - 2));
    at += 4;
    tables[name.slice(0, -5)] = JSON.parse(take(bytes.readInt32LE(at - 4)));
  }
  expect(tables.language?.['2100']).toEqual({ word: '确定' });
  expect(tables.sysParam?.['276']?.num).toBe(3);
});

test('no two features define the same thing differently', () => {
  expect(tableFaults()).toEqual([]);
  const source = (file: string, rows: object) => ({ table: 'pet', file, read: () => rows });
  // Row 1 differs only in the order of its keys and counts as equal. Row 2 really differs, so the
  // first definition stays and a fault is noted. The broken source costs only its own rows, and
  // 'd' is still read.
  const { rows, faults } = merge([
    source('a', { 1: { name: '虎', size: 2 }, 2: { name: '鹿' } }),
    source('b', { 1: { size: 2, name: '虎' }, 2: { name: '马' } }),
    { table: 'pet', file: 'c', read: () => JSON.parse('{') },
    source('d', { 3: { name: '鹤' } }),
  ]);
  expect(Object.keys(rows)).toEqual(['1', '2', '3']);
  expect(faults).toEqual(['b(1): 2 of pet is defined differently in a(1)', expect.stringMatching(/^c\(1\): Syntax/)]);
  const rivals = Object.entries({ a: { bowl: [1] }, b: { bowl: [2] } });
  expect(() => claim(rivals, 'bowl', ({ bowl }) => bowl)).toThrow('b: bowl is defined differently in a');
});

test("a feature's rule comes before the common ones, which look a name up in the table that the address means", () => {
  expect(addressRecipe('assets/image/prop/icon/box_3.png').file).toBe('content/features/bag/pictures.ts');
  // Called only to throw away the lookups noted so far; otherwise tables from earlier work would
  // appear beside 'hero'.
  takeLooks();
  addressRecipe('assets/some/heroName/2000.png');
  expect([...new Set(takeLooks().map(([table]) => table))]).toEqual(['hero']);
});

test('a plain tile is told of, also when it comes from the cache', async () => {
  const paths = ['assets/some/where/unheard.png', 'assets/image/prop/icon/box_3.png'];
  for (const path of paths) await produce(path);
  // The first round fills the cache and notes the plain tile too. Clearing in between proves that
  // the second round notes it again.
  plainTiles.clear();
  for (const path of paths) await produce(path);
  expect([...plainTiles]).toEqual([paths[0]]);
});

test('a file is made once for all processes, and anew when a row that it read has changed', async ({
  onTestFinished,
}) => {
  const folder = mkdtempSync('.build/cache-');
  // The rows are changed in place below, and `nameOf` has to see those changes.
  const rows = rowsOf('made up') as Record<number, object>;
  onTestFinished(() => rmSync(folder, { recursive: true }));
  let count = 0;
  // The counter in the text shows how often the file was really made.
  const make = () => Buffer.from(`${nameOf('made up', 1)}\n${++count}`);
  // A new `Cache` for each call shares nothing but the folder, as another process would.
  const get = async (recipe: string, cache = new Cache(folder)) => String(await cache.get(recipe, make));
  rows[1] = { name: '虎' };
  const one = new Cache(folder);
  // Two requests at the same time on one cache must lead to a single making, so both carry the
  // number 1.
  expect(await Promise.all([get('a', one), get('a', one)])).toEqual(['虎\n1', '虎\n1']);
  rows[2] = { name: '鹿' };
  // Recipe 'a' never read row 2, so its stored text stays valid; 'b' is new and raises the count
  // to 2.
  expect([await get('a'), await get('b')]).toEqual(['虎\n1', '虎\n2']);
  rows[1] = { name: '豹' };
  // Row 1 was read for 'a', so its new name forces the third making.
  expect(await get('a')).toBe('豹\n3');
});
