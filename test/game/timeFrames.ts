// What the benches share that measure frames.
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { GameManager } from '#core/state/GameManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import type { Scroller } from '#engine/list/Scroller';
import { timeOnPhone } from './phonePace';

const PATIENCE = 120_000;
/** Frames in which pictures and clips arrive, and the browser compiles what it calls most. */
const WARM_UP = 300;
const FRAMES = 300;
/** How many of a show are measured. */
const SHOW = 100;
const FLING_SPEED = 40;
/** Phones report touches faster than the game draws. */
const MOVES_A_FRAME = 2;
const FINGER = 1;

export async function until(question: () => unknown, what: string): Promise<void> {
  for (const start = performance.now(); !question(); await new Promise(requestAnimationFrame)) {
    if (performance.now() - start > PATIENCE) throw new Error(`${what} never came`);
  }
}

export const isUncovered = (): boolean => !LoadingView.isShow && LoadingSceneView.getInstance().isFinish;

/** Comes back in the frame in which nothing covers the city any more. */
export const opened = (): Promise<void> =>
  until(() => GameManager.getInstance().isOpenMainCityMap && isUncovered(), 'the city');

/** The script of each frame, the shortest first, for as long as `goesOn` says so before a frame. */
export async function timeFrames(goesOn: (frame: number) => unknown): Promise<number[]> {
  return (await timeWork(goesOn, () => {})).sort((a, b) => a - b);
}

/** What the script of each frame takes on a phone, in their order, with what is done before it. */
export async function timeWork(goesOn: (frame: number) => unknown, work: (frame: number) => void): Promise<number[]> {
  const engine = Engine.getInstance();
  const times: number[] = [];
  engine.pause();
  for (let start = 0, frame = 0; goesOn(frame); frame++) {
    // At the game's own pace, so that the browser draws, loads and collects in between as it does in play.
    do await new Promise(requestAnimationFrame);
    while (performance.now() - start < FRAME_TIME - 2);
    start = performance.now();
    times.push(
      timeOnPhone(() => {
        engine.resume();
        work(frame);
        engine.frame(FRAME_TIME);
        engine.pause();
      }),
    );
  }
  engine.resume();
  return times;
}

/** What 95 of 100 frames take at most. */
export function slowFrame(times: readonly number[]): number {
  return [...times].sort((a, b) => a - b)[Math.floor(times.length * 0.95)];
}

export function usualFrame(times: readonly number[]): number {
  return [...times].sort((a, b) => a - b)[times.length >> 1];
}

/** The script of each frame of what is on the stage, once its pictures are there. */
export async function timeStage(work: (frame: number) => void): Promise<number[]> {
  return (await timeWork((n) => n < WARM_UP + FRAMES, work)).slice(WARM_UP);
}

/** What 95 of 100 of them take at most. */
export async function timeScene(work: (frame: number) => void = () => {}): Promise<number> {
  return slowFrame(await timeStage(work));
}

/** From one side of a point to the other; `dx` and `dy` are half of the way. */
interface Stroke {
  readonly x: number;
  readonly y: number;
  readonly dx: number;
  readonly dy: number;
}

/** What a finger does before each frame that draws stroke after stroke. */
export function drawStrokes(strokeAt: (stroke: number) => Stroke, frames = 10): (frame: number) => void {
  const { touch } = Engine.getInstance();
  let stroke: Stroke;
  /** From 1, where it begins, to −1. */
  const at = (along: number) => [stroke.x + stroke.dx * along, stroke.y + stroke.dy * along, FINGER] as const;
  return (frame) => {
    const step = frame % frames;
    if (step === 0) {
      stroke = strokeAt(frame / frames);
      touch.touchBegin(...at(1));
    }
    for (let move = 1; move <= MOVES_A_FRAME; move++) {
      touch.touchMove(...at(1 - (2 * (step + move / MOVES_A_FRAME)) / frames));
    }
    if (step === frames - 1) touch.touchEnd(...at(-1));
  };
}

/** The middle of the stage below the HUD, where strokes belong to the scene. */
export function sceneMiddle(): { x: number; y: number } {
  const { stageWidth, stageHeight } = Engine.getInstance().stage;
  return { x: stageWidth / 2, y: stageHeight * 0.58 };
}

/** The same of something that plays for a while. The first two times it waits for its pictures. */
export async function timeShow(begin: () => void): Promise<number> {
  const times = await timeWork(
    (n) => n < 3 * SHOW,
    (n) => n % SHOW === 0 && begin(),
  );
  return slowFrame(times.slice(-SHOW));
}

/** The same while a list is flung from end to end and back, or so many pixels of the way. */
export function timeFling(
  list: Scroller,
  { speed = FLING_SPEED, way = list.contentHeight - list.height } = {},
): Promise<number> {
  const from = list.scrollV;
  // A list that stands at its end has the rest before it.
  const direction = from > 0 ? -1 : 1;
  return timeScene((n) => {
    list.scrollV = from + direction * (way - Math.abs(way - ((n * speed) % (2 * way))));
  });
}
