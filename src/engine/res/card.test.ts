/*
 * Checks which pictures stay on the graphics card, which are removed, and in what order lost ones
 * return. The card is a stub: a picture is on it while its `_gpuData` entry is set, and
 * `managedTextures` records the uploads. Nothing runs by itself here, so each test calls
 * `uploads.work` in place of the engine's frame and sets `gc.now` to make pictures look old.
 */
import '#test/environment';
import { createCanvas } from '@napi-rs/canvas';
import type { Texture, TextureSource, WebGLRenderer } from 'pixi.js';
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '../base/single';
import { Sprite } from '../display/Sprite';
import { Stage } from '../display/Stage';
import { decodePicture } from './decodePicture';
import { bringPictures, lacksPictures } from './lacksPictures';
import type { PackedSource } from './PackedSource';
import { Uploads } from './Uploads';
import { WholeFrames } from './WholeFrames';

const CARD = 1;
const MINUTE = 60_000;

let stage: Stage;
let uploads: Uploads;
/** The parts of the renderer that these tests need. */
let renderer: WebGLRenderer;

beforeEach(() => {
  forgetSingles();
  stage = new Stage(640, 1136);
  uploads = Uploads.getInstance();
  uploads.attach(stage);
  const managedTextures: PackedSource[] = [];
  const gl = { texImage2D: () => {}, texSubImage2D: () => {} } as unknown as WebGL2RenderingContext;
  // No listener sends further portions here, so `load` relies on a picture of 32 by 16 pixels
  // going out in one.
  const initSource = (source: PackedSource) => {
    source._gpuData[CARD] = {} as never;
    managedTextures.push(source);
    source.send(source._gpuData[CARD] as never, gl);
  };
  renderer = { uid: CARD, gl, gc: { now: 0 }, texture: { managedTextures, initSource } } as unknown as WebGLRenderer;
  // `Uploads` learns its renderer only from `work`. Without this call, `bring` would return at
  // once and upload nothing.
  uploads.work(renderer);
});

async function load(name: string): Promise<Texture> {
  const texture = await decodePicture(new Blob([createCanvas(32, 16).toBuffer('image/png') as BlobPart]), name);
  const source = texture.source as PackedSource;
  source.on('unload', () => (source._gpuData[CARD] = null as never));
  // The order matters: `bring` starts the unpacking, the pause lets the picture reach the queue,
  // and `work` sends it. If `work` ran before that, the queue would be empty and `brought` would
  // stay pending.
  const brought = uploads.bring(source);
  await nextTask();
  uploads.work(renderer);
  await brought;
  return texture;
}

const nextTask = () => new Promise((go) => setTimeout(go, 20));

const isThere = ({ source }: Texture) => (source as PackedSource).isThere(renderer);

test('what is visible stays on the card, and what nobody shows leaves it after a minute', async () => {
  const names = ['visible', 'kept', 'hidden', 'dropped'];
  const textures: Texture[] = [];
  for (const name of names) textures.push(await load(name));
  const [visible, kept, hidden] = textures;
  stage.addChild(new Sprite(visible));
  (kept.source as PackedSource).isKept = true;
  const parent = stage.addChild(new Sprite());
  // The child's own `visible` remains true, so it is hidden only through its parent.
  parent.visible = false;
  parent.addChild(new Sprite(hidden));
  // Last used at 0 and checked at 120,000 ms, all four pictures have been idle for two minutes, so
  // only being visible or `isKept` can save them.
  for (const { source } of textures) source._gcLastUsed = 0;
  renderer.gc.now = 2 * MINUTE;
  forgetLastTidying();
  uploads.work(renderer);
  expect(names.filter((_, i) => isThere(textures[i]))).toEqual(['visible', 'kept']);
});

test('the scene behind a large battle stays on the full card while the player reads the result', async () => {
  const { gc } = renderer;
  const ground = await load('ground');
  const managed = renderer.texture.managedTextures as TextureSource[];
  // At four bytes for each pixel, 8192 × 8192 comes to 256 MB, which makes the card count as full.
  managed.push({ pixelWidth: 8192, pixelHeight: 8192 } as TextureSource);
  const tidyAfter = (seconds: number) => {
    gc.now = seconds * 1000;
    forgetLastTidying();
    uploads.work(renderer);
    return isThere(ground);
  };
  ground.source._gcLastUsed = 0;
  await bringPictures(new Sprite(ground));
  // The 30 seconds of `AHEAD` end between the two checks. The picture isn't on the stage, so at 50
  // seconds it has to go, although a minute hasn't passed.
  expect([tidyAfter(10), tidyAfter(50)]).toEqual([true, false]);
});

function forgetLastTidying(): void {
  // `work` tidies only if more than `TIDY_EVERY` has passed on the real clock, which `gc.now`
  // doesn't affect. With minus infinity the difference is always large enough, even just after the
  // start.
  Reflect.set(uploads, 'tidied', Number.NEGATIVE_INFINITY);
}

test('a scene that comes back is drawn when the card has its pictures again, unless something hides it', async () => {
  const frames = new WholeFrames();
  const texture = await load('ground');
  stage.addChild(new Sprite(texture));
  const lose = () => {
    texture.source.unload();
    frames.expect();
  };
  lose();
  // This call also requests the lost picture, so the next `work` has something to send.
  expect(frames.isDue(stage)).toBe(false);
  await nextTask();
  uploads.work(renderer);
  expect([isThere(texture), frames.isDue(stage)]).toEqual([true, true]);

  lose();
  const curtain = {};
  uploads.covers.add(curtain);
  // The cover lets the frame through and moves the start of the wait to now. The picture is still
  // missing, so the wait goes on when the cover is removed.
  expect(frames.isDue(stage)).toBe(true);
  uploads.covers.delete(curtain);
  expect(frames.isDue(stage)).toBe(false);
});

test('what a scene shows comes back before its hidden parts', async () => {
  const scene = new Sprite();
  // The hidden part is added first, so uploading in the order of the children would fail the test.
  for (const name of ['hidden', 'visible']) {
    const part = scene.addChild(new Sprite(await load(name)));
    part.visible = name === 'visible';
    part.texture.source.unload();
  }
  const { managedTextures } = renderer.texture as unknown as { managedTextures: PackedSource[] };
  // Drops the records of the first uploads, so that the list shows only the order in which the
  // pictures come back.
  managedTextures.length = 0;
  expect(lacksPictures(scene)).toBe(true);
  await nextTask();
  uploads.work(renderer);
  expect(managedTextures.map(({ label }) => label)).toEqual(['visible', 'hidden']);
  expect(lacksPictures(scene)).toBe(false);
});
