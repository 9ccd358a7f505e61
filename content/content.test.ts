import { inflateSync } from 'node:zlib';
import { loadImage } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { produce } from './index';
import { packTables } from './tables';

interface Listed {
  groups: { name: string; keys: string[] }[];
  resources: { name: string; type: string; url: string }[];
}

const read = async (path: string) => JSON.parse(String((await produce(path))?.body));
const { groups, resources }: Listed = await read('default.res.json');

test('groups name what there is, once', () => {
  const names = resources.map(({ name }) => name);
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([]);
  expect(groups.flatMap(({ keys }) => keys).filter((key) => !names.includes(key))).toEqual([]);
});

test('every frame of every sheet has its place', async () => {
  for (const { name, url } of resources.filter(({ type }) => type === 'sheet' || type === 'font')) {
    const frames: Record<string, { x: number; y: number; w: number; h: number }> = (await read(url)).frames;
    const wrong = Object.entries(frames).filter(
      ([, { x, y, w, h }]) => !(x >= 0 && y >= 0 && w > 0 && h > 0 && x + w < 4096 && y + h < 4096),
    );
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
  expect((await produce('assets/sound/coins.mp3'))?.body.toString('latin1', 0, 4)).toBe('RIFF');
});

test('tables are packed as the client reads them', () => {
  const bytes = inflateSync(packTables());
  const tables: Record<string, Record<string, Record<string, unknown>>> = {};
  let at = 0;
  const take = (length: number) => {
    at += length;
    return bytes.toString('utf8', at - length, at);
  };
  while (at < bytes.length) {
    at += 2;
    const name = take(bytes.readUInt16LE(at - 2));
    at += 4;
    tables[name.slice(0, -5)] = JSON.parse(take(bytes.readInt32LE(at - 4)));
  }
  expect(tables.language?.['2100']).toEqual({ word: '确定' });
  expect(tables.sysParam?.['276']?.num).toBe(3);
});
