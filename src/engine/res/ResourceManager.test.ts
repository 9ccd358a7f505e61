/*
 * Checks `ResourceManager` together with its download queue, using a real stage and picture but a
 * scripted network and a clock moved by hand. Before each test, a new manager loads the
 * configuration, and `files` then decides what each address answers while `asked` records the
 * requests. `pass` and `settle` move the clock, without which no pause or time limit would end.
 * The tests cover keys, retries, order of loading, groups, release and scenes.
 */
import '#test/environment';
import { createCanvas } from '@napi-rs/canvas';
import type { Texture } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '../base/single';
import { Sprite } from '../display/Sprite';
import { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import { Urgency } from './Downloads';
import { ResourceManager } from './ResourceManager';
import type { Sheet } from './Sheet';

const CONFIG = {
  groups: [{ name: 'start', keys: ['skin_json', 'tables', 'words'] }],
  resources: [
    { name: 'skin_json', type: 'sheet', url: 'ui/skin.json' },
    { name: 'tables', type: 'bin', url: 'tables.bin' },
    { name: 'words', type: 'text', url: 'words.txt' },
  ],
};
/**
 * `trimmed` is stored as 4×4 pixels but stands for a picture of 9×9, in which it sits at (1, 2).
 * Its texture must therefore report the width 9.
 */
const SHEET = {
  file: 'skin.png',
  frames: {
    button: { x: 2, y: 3, w: 10, h: 8 },
    trimmed: { x: 0, y: 0, w: 4, h: 4, offX: 1, offY: 2, sourceW: 9, sourceH: 9 },
  },
};

const PICTURE = createCanvas(32, 16).toBuffer('image/png');

/** The answer for each address: content, an HTTP status, 0 for a broken network, or −1 for no answer. */
let files: Record<string, string | Buffer | number>;
/**
 * The requested addresses in the order of the requests. Repeated attempts are listed too.
 */
let asked: string[];
let stage: Stage;
let resources: ResourceManager;

beforeEach(async () => {
  forgetSingles();
  files = {
    'res/config.json': JSON.stringify(CONFIG),
    'res/ui/skin.json': JSON.stringify(SHEET),
    'res/ui/skin.png': PICTURE,
    'res/tables.bin': '\x01\x02',
    'res/words.txt': '字',
  };
  asked = [];
  stage = new Stage(640, 1136);
  resources = ResourceManager.getInstance();
  resources.attach(stage);
  // The query is cut off only for the lookup, so `asked` still shows it. An address that isn't in
  // `files` answers 404. For −1 the promise never settles, not even when the attempt is aborted,
  // so only the time limit of the caller can end it.
  resources.setFetch(async (url) => {
    asked.push(url);
    const file = files[url.replace(/\?.*/, '')] ?? 404;
    if (file === 0) throw new TypeError('no network');
    if (file === -1) return new Promise(() => {});
    return typeof file === 'number' ? new Response('', { status: file }) : new Response(file as BodyInit);
  });
  await resources.loadConfig('config.json', 'res/');
  // Forgets the request for the configuration, so that each test sees only its own requests.
  asked = [];
});
/** Lets the clock run, and gives promises time to resolve. */
async function pass(milliseconds: number): Promise<void> {
  // Promises get a turn before each step. A failed attempt can thus set the timer for its pause
  // before the clock moves on; with one big step, that timer would start too late.
  for (let left = milliseconds; left > 0; left -= 250) {
    await new Promise((go) => setImmediate(go));
    Clock.getInstance().advance(250);
  }
  await new Promise((go) => setImmediate(go));
}

/**
 * Lets the clock run until the promise has settled. The clock runs only ten times as fast as real time, since pictures
 * are unpacked in real time, which takes longer on a busy machine.
 */
async function settle<T>(promise: Promise<T>): Promise<T> {
  const clock = setInterval(() => Clock.getInstance().advance(100), 10);
  return promise.finally(() => clearInterval(clock));
}

test('a file is found by its name, frame or address, and fetched once for all who ask', async () => {
  resources.setAddress((path) => `${path}?v=7`);
  expect(resources.get('skin_json.button')).toBeNull();
  const [button, trimmed, sheet, picture, bytes] = await Promise.all([
    resources.load<Texture>('skin_json.button'),
    resources.load<Texture>('skin_json.trimmed'),
    resources.load<Sheet>('skin_json'),
    resources.load<Texture>('res/ui/skin.png'),
    resources.load('tables'),
  ]);
  // Five requests need only three files: both frames and the sheet share the json, and the picture
  // requested by its address is the one that the sheet uses.
  expect(asked.sort()).toEqual(['res/tables.bin?v=7', 'res/ui/skin.json?v=7', 'res/ui/skin.png?v=7']);
  expect([button.width, button.frame.x, trimmed.width, trimmed.trim?.y]).toEqual([10, 2, 9, 2]);
  expect(sheet.getTexture('button')).toBe(button);
  expect([picture.source === button.source, picture.width, picture.height]).toEqual([true, 32, 16]);
  expect(bytes).toEqual(new Uint8Array([1, 2]));
  expect(resources.get('skin_json.button')).toBe(button);
});

// `tables.frame` gets past the lookup by name, since the part before the dot is known, and fails
// only after loading because the data is no `Sheet`. `unknown` has no slash, so it isn't taken for
// an address. A 404 isn't tried again, so no clock has to run here.
test.each([
  ['skin_json.missing', 'there is no picture "skin_json.missing"'],
  ['tables.frame', 'there is no picture "tables.frame"'],
  ['unknown', 'there is no resource "unknown"'],
  ['res/gone.png', 'cannot load res/gone.png: HTTP 404'],
])('asking for %s fails, later than the call', async (key, message) => {
  await expect(resources.load(key)).rejects.toThrow(message);
  expect(resources.get(key)).toBeNull();
});

// The first attempt fails at 0 ms and the second, after a pause of 1000 ms, gets 503. The pause
// then doubles, so the third comes at about 3000 ms, within the 3250 ms that pass in total.
test('trouble with the network is overcome by asking again, and at last reported', async () => {
  files['res/words.txt'] = 0;
  const words = resources.load('words');
  await pass(250);
  files['res/words.txt'] = 503;
  await pass(1000);
  files['res/words.txt'] = '字';
  await pass(2000);
  expect(await words).toBe('字');
  expect(asked).toHaveLength(3);

  files['res/tables.bin'] = 0;
  const failed = resources.load('tables');
  // Four attempts with pauses of 1000, 2000 and 4000 ms between them are over after 7000 ms.
  await pass(8000);
  await expect(failed).rejects.toThrow('cannot load res/tables.bin: no network');
  files['res/tables.bin'] = 'back';
  expect(await resources.load('tables')).toHaveLength(4);
});

test('a slow file is given its time, and a damaged one is fetched past what the browser has kept', async () => {
  resources.setFetch(async (url, { cache }, heard) => {
    asked.push(`${url} ${cache}`);
    // Four parts come 15 seconds apart. The whole file takes 60 seconds, but no gap reaches the 20
    // seconds after which the first attempt would fail, so there is one request.
    for (let seconds = 0; url.includes('words') && seconds < 60; seconds += 15) {
      await new Promise<void>((go) => Clock.getInstance().setTimeout(go, null, 15_000));
      heard();
    }
    return new Response(cache === 'reload' ? (files[url] as BodyInit) : '<html>');
  });
  const words = resources.load('words');
  await pass(61_000);
  expect([await words, asked.splice(0)]).toEqual(['<html>', ['res/words.txt default']]);

  // `<html>` is valid text but neither json nor a picture. Reading it fails, which marks the path
  // as damaged, and the next attempt uses `reload`.
  expect((await settle(resources.load<Texture>('skin_json.button'))).width).toBe(10);
  const sheet = ['res/ui/skin.json default', 'res/ui/skin.json reload'];
  expect(asked.splice(0)).toEqual([...sheet, 'res/ui/skin.png default', 'res/ui/skin.png reload']);

  // The damage of this file is noticed only when the tables are unpacked.
  await resources.load('tables');
  // Any bytes are valid for the type `bin`, so the manager has to be told about the damage.
  resources.discard('tables');
  expect([await resources.load('tables'), asked]).toEqual([
    new Uint8Array([1, 2]),
    ['res/tables.bin default', 'res/tables.bin reload'],
  ]);
});

test('a few requests run at a time, and one that hangs gives its place back', async () => {
  let hanging = 0;
  resources.setFetch((url) => {
    asked.push(url);
    // The first six requests take all places and hang. After 20 seconds of silence and a pause of
    // 1 second they are repeated, still in their places, and answered at once. Then 8 and 9
    // overtake 7, which was requested only as part of a group.
    return hanging++ < 6 ? new Promise(() => {}) : Promise.resolve(new Response(url));
  });
  resources.createGroup('many', ['a/1.txt', 'a/2.txt', 'a/3.txt', 'a/4.txt', 'a/5.txt', 'a/6.txt', 'a/7.txt']);
  const group = resources.loadGroup('many');
  const urgent = [resources.load('a/8.txt'), resources.load('a/9.txt')];
  await pass(250);
  expect(asked).toHaveLength(6);
  await pass(22_000);
  await group;
  expect(await Promise.all(urgent)).toEqual(['a/8.txt', 'a/9.txt']);
  expect(asked.filter((url) => /[789]/.test(url))).toEqual(['a/8.txt', 'a/9.txt', 'a/7.txt']);
});

test('what is shown comes first on a busy line, and the picture of a sheet has the place of that sheet', async () => {
  resources.setFetch((url) => {
    asked.push(url);
    const answer = new Response((files[url] ?? url) as BodyInit);
    return url.startsWith('hanging') ? new Promise(() => {}) : Promise.resolve(answer);
  });
  // Five hanging files leave one free place, so the rest load one after another and their order
  // can be seen.
  for (const name of [1, 2, 3, 4, 5]) resources.load(`hanging/${name}.txt`);
  resources.createGroup('ahead', ['skin_json', 'a/1.txt', 'a/2.txt', 'a/3.txt']);
  const group = resources.loadGroup('ahead');
  resources.load('a/walker.txt', Urgency.LIVELY);
  resources.load('a/3.txt');
  resources.hurry('a/2.txt');
  await group;
  // The sheet was requested first, while the place was free. Its picture keeps the number of the
  // sheet and so precedes `a/1.txt`, which is equally urgent.
  const order = ['res/ui/skin.json', 'a/2.txt', 'a/3.txt', 'a/walker.txt', 'res/ui/skin.png', 'a/1.txt'];
  expect(asked.slice(5)).toEqual(order);
});

test('beside a file for which something is held back, others come one by one', async () => {
  const answers = new Map<string, () => void>();
  resources.setFetch((url) => new Promise((done) => answers.set(url, () => done(new Response(url)))));
  resources.load('a/awaited.txt', Urgency.AWAITED);
  for (const name of [1, 2, 3]) resources.load(`a/${name}.txt`);
  await pass(250);
  expect([...answers.keys()]).toEqual(['a/awaited.txt', 'a/1.txt']);
  answers.get('a/1.txt')?.();
  await pass(250);
  expect([...answers.keys()].slice(2)).toEqual(['a/2.txt']);
  // Once the awaited file is there, `a/3.txt` may start beside `a/2.txt`, which is still open.
  answers.get('a/awaited.txt')?.();
  await pass(250);
  expect(answers.size).toBe(4);
});

test('a group tells its progress, and loads the rest when something fails', async () => {
  const progress: string[] = [];
  const tell = (loaded: number, total: number) => progress.push(`${loaded}/${total}`);
  files['res/ui/skin.png'] = 404;
  await expect(resources.loadGroup('start', tell)).rejects.toThrow('res/ui/skin.png: HTTP 404');
  // Only successes count as progress, so the failed sheet leaves it at 2 of 3.
  expect([progress, resources.isGroupLoaded('start')]).toEqual([['1/3', '2/3'], false]);
  files['res/ui/skin.png'] = PICTURE;
  await resources.loadGroup('start');
  expect(resources.isGroupLoaded('start')).toBe(true);
  await expect(resources.loadGroup('none')).rejects.toThrow('there is no group "none"');
});

test('what was released goes when the last user and the last picture on the stage are gone', async () => {
  const sprite = stage.addChild(new Sprite(await resources.load<Texture>('skin_json.button')));
  resources.retain('skin_json', 'a window');
  resources.release('skin_json');
  sprite.removeFromParent();
  await pass(3000);
  expect(resources.get('skin_json')).not.toBeNull();
  stage.addChild(sprite);
  resources.letGo('skin_json', 'a window');
  await pass(3000);
  expect(resources.get('skin_json')).not.toBeNull();
  sprite.removeFromParent();
  await pass(3000);
  expect([resources.get('skin_json'), resources.get('res/ui/skin.png')]).toEqual([null, null]);
  // The manager has forgotten the sheet, but the sprite still holds its texture and must be able
  // to draw it again.
  expect(sprite.texture.source.destroyed).toBe(false);
});

test('a scene waits neither for a file that is missing nor for one that never answers', async () => {
  files['a/silent.png'] = -1;
  let share = 0;
  let isReady = false;
  const keys = ['words', 'a/missing.png', 'a/silent.png'];
  resources.loadScene(keys, (loaded) => (share = loaded)).then(() => (isReady = true));
  await pass(10_000);
  // The missing file counts as finished, so 2 of 3 are done. The silent one is given up 20 seconds
  // after the last of them.
  expect([Math.round(share * 3), isReady]).toEqual([2, false]);
  await pass(11_000);
  expect(isReady).toBe(true);
});
