/*
 * Runs frames by hand, with a real decoded picture and a stub renderer, to check that drawing is
 * held back while a picture is missing from the card. Whether a frame is drawn shows in the size
 * of the instruction set, which is read in the middle of the frame. The cases share one picture
 * and run in order, so each starts from the state that the one before it left.
 */
import '#test/environment';
import { createCanvas } from '@napi-rs/canvas';
import type { Renderer, WebGLRenderer } from 'pixi.js';
import { expect, test } from 'vitest';
import { forgetSingles } from '../base/single';
import { asPixi } from '../display/asDisplay';
import { Stage } from '../display/Stage';
import { decodePicture } from './decodePicture';
import type { PackedSource } from './PackedSource';
import { Uploads } from './Uploads';
import { WholeFrames } from './WholeFrames';

const CARD = 1;

/** The parts of the renderer that matter here: its card, and the order of a frame. */
function makeRenderer(source: PackedSource) {
  // Without `fenceSync`, `Uploads` has no confirmations to wait for, so its count of portions on
  // their way stays 0.
  const gl = { texImage2D: () => {}, texSubImage2D: () => {} } as unknown as WebGL2RenderingContext;
  const send = () => source.send(source._gpuData[CARD] as never, gl);
  // `advance` calls `update` for a picture that already has an entry on the card, so this listener
  // sends the portions after the first.
  source.on('update', send);
  const set = { instructions: [{ textures: { textures: [source], count: 1 } }], instructionSize: 1 };
  const renderer = {
    uid: CARD,
    gl,
    background: {},
    gc: { now: 0 },
    globalUniforms: { start: () => {} },
    runners: { postrender: { add: () => {} } },
    renderTarget: { renderingToScreen: true, clear: () => {} },
    lastObjectRendered: { renderGroup: { instructionSet: set } },
    texture: {
      managedTextures: [],
      initSource: () => {
        source._gpuData[CARD] = {} as never;
        send();
      },
    },
  };
  return { renderer: renderer as unknown as WebGLRenderer, set };
}

async function until(question: () => boolean): Promise<void> {
  while (!question()) await new Promise((go) => setTimeout(go, 5));
}

test('a picture that the card has lost is unpacked again before the next frame is drawn', async () => {
  forgetSingles();
  const file = new Blob([createCanvas(32, 16).toBuffer('image/png') as BlobPart]);
  const source = (await decodePicture(file, 'a picture')).source as PackedSource;
  const { renderer, set } = makeRenderer(source);
  const frames = new WholeFrames(renderer);
  const stage = new Stage(640, 1136);
  Uploads.getInstance().attach(stage);
  // The size must be read before `postrender`, since it has to be 1 again after each frame, drawn
  // or not.
  const frame = (): boolean => {
    asPixi(stage).onRender?.(renderer as Renderer);
    renderer.globalUniforms.start({} as never);
    const isDrawn = set.instructionSize > 0;
    frames.postrender();
    expect(set.instructionSize).toBe(1);
    return isDrawn;
  };
  // Counts the frames that were held back, so 0 means that the very first one was drawn.
  const framesUntilDrawn = async () => {
    const settled = Uploads.getInstance().settled();
    for (let count = 0; ; count++) {
      if (frame()) return settled.then(() => count);
      await new Promise((go) => setTimeout(go, 5));
    }
  };
  expect(await framesUntilDrawn()).toBeGreaterThan(0);
  expect([source.pixels, frame()]).toEqual([null, true]);
  // The pixels are null after the upload, so losing the entry forces the file to be unpacked
  // again.
  source._gpuData[CARD] = null as never;
  expect(await framesUntilDrawn()).toBeGreaterThan(0);
  expect([source.pixels, frame()]).toEqual([null, true]);

  const curtain = {};
  const { covers } = Uploads.getInstance();
  // While something is in `covers`, the frame is drawn although the picture is missing. Once the
  // cover is gone, the same gap holds frames back.
  covers.add(curtain);
  source._gpuData[CARD] = null as never;
  expect(frame()).toBe(true);
  covers.delete(curtain);
  expect(await framesUntilDrawn()).toBeGreaterThan(0);

  source._gpuData[CARD] = null as never;
  // With this flag the missing picture delays no frame, but it must still arrive while further
  // frames run.
  source.mayComeLate = true;
  expect(await framesUntilDrawn()).toBe(0);
  await until(() => frame() && source.isThere(renderer));
});
