/*
 * Checks which addresses are requested and which events `RESProxy` sends in answer, with a table
 * of files in place of the server. Before each test the singletons are made anew, and listeners on
 * the proxy fill `heard`. A test makes its requests, then `news` waits for the answers and takes
 * them out. The configuration is loaded first, since the names of resources come from it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { ResourceManager } from '#engine/res/ResourceManager';
import type { LumEvent } from '../bus/LumEvent';
import { RESProxy } from './RESProxy';
import { VersionManager } from './VersionManager';

/**
 * The keys are addresses without server and version. `lost` is in the configuration but has no
 * file here, so its name is known and loading it still fails.
 */
const FILES: Record<string, string> = {
  'resource/default.res.json': JSON.stringify({
    groups: [{ name: 'preload', keys: ['words', 'tables'] }],
    resources: [
      { name: 'words', type: 'text', url: 'words.txt' },
      { name: 'tables', type: 'json', url: 'tables.json' },
      { name: 'lost', type: 'text', url: 'lost.txt' },
    ],
  }),
  'resource/words.txt': '字',
  'resource/tables.json': '[1]',
};

let proxy: RESProxy;
let versions: VersionManager;
let asked: string[];
let heard: [type: string, data: unknown][];
beforeEach(() => {
  // This comes first, since `getInstance` would otherwise return the previous test's objects with
  // their loaded files and listeners.
  forgetSingles();
  asked = [];
  heard = [];
  vi.spyOn(console, 'warn').mockReturnValue();
  ResourceManager.getInstance().setFetch(async (url) => {
    asked.push(url);
    const file = FILES[url.replace('cdn/', '').replace(/\?.*/, '')];
    return new Response(file, { status: file ? 200 : 404 });
  });
  versions = VersionManager.getInstance();
  proxy = RESProxy.getInstance();
  for (const type of Object.values(RESProxy)) {
    if (typeof type === 'string') proxy.addEventListener(type, ({ data }: LumEvent) => heard.push([type, data]));
  }
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** The events since the last call. */
async function news(): Promise<typeof heard> {
  // An answer passes through several promises, so it takes some turns of the event loop until its
  // event is sent.
  for (let i = 0; i < 5; i++) await new Promise(setImmediate);
  return heard.splice(0);
}

test('files are asked for at their server and in their version', async () => {
  proxy.setGetVirtualUrlFunction(versions.getVirtualUrl);
  expect(versions.getVirtualUrl('a.png')).toMatch(/^a\.png\?v=0\.\d+$/);
  expect(versions.getVirtualUrl('a.png')).toBe(versions.getVirtualUrl('a.png'));
  versions.cdnUrl = 'cdn/';
  // `words.txt` has its own version, 1203. The 0 of `tables.json` counts as none, so it gets the
  // program's 7, as does the configuration file, which isn't listed.
  versions.versionDic = { 'main.js': 7, 'resource/words.txt': 1203, 'resource/tables.json': 0 };
  proxy.init('default.res.json', 'resource/');
  expect(await news()).toEqual([['CONFIG_COMPLETE', 'resource/default.res.json']]);
  proxy.loadGroup('preload');
  expect(await news()).toEqual([
    ['LOAD_GROUP_PROGRESS', { groupName: 'preload', itemsLoaded: 1, itemsTotal: 2 }],
    ['LOAD_GROUP_PROGRESS', { groupName: 'preload', itemsLoaded: 2, itemsTotal: 2 }],
    ['LOAD_GROUP_COMPLETE', 'preload'],
  ]);
  expect(asked).toEqual([
    'cdn/resource/default.res.json?v=7',
    'cdn/resource/words.txt?v=1203',
    'cdn/resource/tables.json?v=7',
  ]);
});

test('an event follows each request, also for what is loaded, and one for many at a time', async () => {
  proxy.init('default.res.json', 'resource/');
  await news();
  for (let cell = 0; cell < 3; cell++) proxy.getResAsync('words');
  expect(await news()).toEqual([['GET_RES_ASYNC_COMPLETE', 'words']]);
  expect(proxy.getRes('words')).toBe('字');
  proxy.getResAsync('words');
  proxy.getResByUrl('resource/tables.json');
  // Even for `words`, which is loaded already, nothing is sent within the call, because `request`
  // awaits the result first.
  expect(heard).toEqual([]);
  expect(await news()).toEqual([
    ['GET_RES_ASYNC_COMPLETE', 'words'],
    ['GET_RES_BY_URL_COMPLETE', { url: 'resource/tables.json', data: [1] }],
  ]);
  expect(proxy.hasUrlRes('resource/tables.json')).toBe(true);
});

test('what cannot be loaded is announced by the name that was asked for', async () => {
  proxy.init('default.res.json', 'resource/');
  await news();
  proxy.createGroup('fight', ['words', 'lost']);
  proxy.loadGroup('fight');
  proxy.getResAsync('lost');
  proxy.getResByUrl('resource/none.png');
  proxy.init('none.json', 'resource/');
  // The requests overlap, so sorting makes the result independent of the order in which they fail.
  // The filter drops progress events.
  expect((await news()).filter(([type]) => type.endsWith('ERROR')).sort()).toEqual([
    ['CONFIG_ERROR', 'resource/none.json'],
    ['GET_RES_ASYNC_ERROR', 'lost'],
    ['GET_RES_BY_URL_ERROR', 'resource/none.png'],
    ['LOAD_GROUP_ERROR', 'fight'],
  ]);
});
