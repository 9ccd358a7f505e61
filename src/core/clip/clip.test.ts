/*
 * Drives clips through the real loop by advancing the engine's clock by hand, and checks the
 * frames, pictures, events and use counts that result. Most tests give a clip a generated
 * description and a plain picture directly; the last one goes through the manager with a replaced
 * fetch. The singletons and the stage are renewed before each test, so clips and time from one
 * don't reach the next.
 */
import '#test/environment';
import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test, vi } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import type { Sprite } from '#engine/display/Sprite';
import { Stage } from '#engine/display/Stage';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Texture } from '#engine/res/Texture';
import { Clock } from '#engine/time/Clock';
import type { LumEvent } from '../bus/LumEvent';
import { MovieClip } from './MovieClip';
import { type ClipFile, MovieClipData } from './MovieClipData';
import { MovieClipDataManager } from './MovieClipDataManager';

const FRAME = 33;

let clock: Clock;
let stage: Stage;
beforeEach(() => {
  forgetSingles();
  // Taken only after the reset, so that the tests advance the same clock that the new loop reads.
  clock = Clock.getInstance();
  stage = new Stage(640, 1136);
});

/** Makes a description with `count` frames of 10 pixels. The second one is empty. */
function file(count: number): ClipFile {
  const names = Array.from({ length: count }, (_, i) => `f${i + 1}`);
  return {
    mc: { clip: { frames: names.map((res) => ({ res, x: 200, y: 180 })) } },
    res: Object.fromEntries(names.map((name, i) => [name, { x: i, y: 0, w: i === 1 ? 0 : 10, h: 10 }])),
  };
}

function clip(count = 10): MovieClip {
  const data = new MovieClipData('test');
  data.setConfig(file(count));
  data.setTexture(Texture.WHITE);
  // On the stage from the start, since a looping clip outside it isn't updated.
  const made = stage.addChild(new MovieClip());
  made.movieClipData = data;
  return made;
}

function frames(count: number): void {
  for (let i = 0; i < count; i++) clock.advance(FRAME);
}

const drawn = (made: MovieClip) => (made.children[0] as Sprite).texture.label;

test('frames follow the time, however few of them a slow phone has', () => {
  const made = clip();
  made.gotoAndPlay(1);
  // After 33 ms, 33 / 68 + 0.5 rounds down to 0 frames; after 66 ms it gives 1.
  frames(2);
  expect(made.currentFrame).toBe(2);
  expect(made.width).toBe(0);
  // One long step: 204 / 68 + 0.5 rounds down to 3, so frame 2 becomes 5. The sprite's x is the
  // offset 200 less the origin 190.
  clock.advance(3 * 68);
  expect([made.currentFrame, drawn(made), made.children[0].x]).toEqual([5, 'f5', 10]);
  made.gRateManager = { getRate: () => 2 };
  frames(1);
  expect(made.currentFrame).toBe(6);
  made.gRateManager = null;
  // Far more than ten frames' time, but a step stops at the last frame. Only the next step goes
  // back to the start.
  clock.advance(5000);
  expect(made.currentFrame).toBe(10);
  frames(1);
  expect(made.currentFrame).toBe(1);
});

test('a range ends once, and what begins at its end is not ended with it', () => {
  const made = clip();
  const heard: string[] = [];
  made.addEventListener(MovieClip.END, () => heard.push('end'));
  made.gotoAndPlay(1, false, 1, 3, () => heard.push('called'));
  // The fourth step reaches frame 3. The end is noticed one step later, so nothing is heard yet.
  frames(4);
  expect([made.currentFrame, heard]).toEqual([3, []]);
  frames(20);
  expect(heard.splice(0)).toEqual(['called', 'end']);
  // The callback makes the clip play again before `finish` checks `isPlaying`, so `END` is
  // withheld.
  made.gotoAndPlay(1, false, 1, 2, () => made.gotoAndPlay(4));
  frames(4);
  expect([heard, made.isPlaying, made.currentFrame]).toEqual([[], true, 4]);
});

test('what is hidden keeps time and draws nothing; a loop off the stage rests', () => {
  const made = clip();
  made.gotoAndPlay(1);
  stage.visible = false;
  frames(4);
  expect([made.currentFrame, drawn(made)]).toEqual([3, 'f1']);
  stage.visible = true;
  // Too short for a new frame, but the step first draws the one left pending.
  frames(1);
  expect(drawn(made)).toBe('f3');
  made.removeFromParent();
  frames(10);
  expect(made.currentFrame).toBe(3);
  stage.addChild(made);
  // Leaving the stage doesn't reset the frame's start: 12 steps make 396 ms, which is 6 frames,
  // from 3 to 9.
  frames(1);
  expect(made.currentFrame).toBe(9);
});

test('a locked clip keeps its animation until it is unlocked', () => {
  const made = clip();
  const { movieClipData: first } = made;
  made.lockAble = true;
  // The helper's own clip is the first user. The locked clip counts as the second while the
  // animation still waits.
  const next = clip(5).movieClipData;
  made.movieClipData = next;
  expect([made.movieClipData, next?.useTime]).toEqual([first, 2]);
  made.unlock();
  expect([made.movieClipData, made.totalFrames, next?.useTime, first?.useTime]).toEqual([next, 5, 2, 0]);
  made.dispose();
  expect(next?.useTime).toBe(1);
});

test('an animation is announced when it is complete, tried again after a failure, and dropped when it is idle', async () => {
  const picture = createCanvas(32, 16).toBuffer('image/png');
  let status = 404;
  vi.spyOn(console, 'warn').mockReturnValue();
  ResourceManager.getInstance().setFetch(async (url) => {
    if (url.includes('.json')) return new Response(JSON.stringify(file(3)));
    return new Response(status === 200 ? new Uint8Array(picture) : null, { status });
  });
  const settle = async () => {
    for (let i = 0; i < 10; i++) await new Promise(setImmediate);
  };
  const manager = MovieClipDataManager.getInstance();
  const news: string[] = [];
  const { MOVIECLIP_DATA_READY: READY, MOVIECLIP_DATA_ERROR: ERROR } = MovieClipDataManager;
  for (const type of [READY, ERROR]) {
    manager.addEventListener(type, ({ data }: LumEvent<string>) => news.push(`${type} ${data}`));
  }
  manager.loadMovieClipData('effect/a');
  await settle();
  // The clock stands still, so the second error comes from this request and not from the timed
  // retry.
  manager.loadMovieClipData('effect/a');
  await settle();
  expect(news.splice(0)).toEqual([`${ERROR} effect/a`, `${ERROR} effect/a`]);
  status = 200;
  manager.loadMovieClipData('effect/a');
  await settle();
  expect([manager.hasMovieClipData('effect/a'), news.splice(0)]).toEqual([true, [`${READY} effect/a`]]);
  manager.loadMovieClipData('effect/a');
  expect(news).toEqual([`${READY} effect/a`]);

  const made = new MovieClip();
  made.movieClipData = manager.getMovieClipData('effect/a');
  const minutes = (count: number) => {
    for (let i = 0; i < count * 120; i++) clock.advance(500);
  };
  minutes(4);
  // Restarts the idle time: 60 s later the animation is kept, after 180 s it has passed the limit
  // of 120 s.
  made.dispose();
  minutes(1);
  expect(manager.hasMovieClipData('effect/a')).toBe(true);
  minutes(2);
  expect(manager.getMovieClipData('effect/a')).toBeNull();
});
