// For the benches that measure frames.
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { GameManager } from '#core/state/GameManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import type { Scroller } from '#engine/list/Scroller';
import { timeOnPhone } from './phonePace';

const PATIENCE = 120_000;
/** Frames in which pictures and animations are loaded, and the browser compiles the functions that run most often. */
const WARM_UP = 300;
const FRAMES = 300;
/** How many frames of an animation are measured. */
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

/** Resolves in the first frame in which nothing covers the city. */
export const opened = (): Promise<void> =>
  until(() => GameManager.getInstance().isOpenMainCityMap && isUncovered(), 'the city');

/** Runs frames as long as `goesOn` returns true, and returns the script time of each. The shortest comes first. */
export async function timeFrames(goesOn: (frame: number) => unknown): Promise<number[]> {
  return (await timeWork(goesOn, () => {})).sort((a, b) => a - b);
}

/**
 * Runs frames as long as `goesOn` returns true, each with `work` before it. Returns the script time that each would
 * take on a phone.
 */
export async function timeWork(goesOn: (frame: number) => unknown, work: (frame: number) => void): Promise<number[]> {
  const engine = Engine.getInstance();
  const times: number[] = [];
  engine.pause();
  for (let start = 0, frame = 0; goesOn(frame); frame++) {
    // Keeps the game's own pace, so that the browser draws, loads and collects garbage between the frames as it does in
    // play.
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

/** The script time of each frame of what is on the stage, once its pictures are loaded. */
export async function timeStage(work: (frame: number) => void): Promise<number[]> {
  return (await timeWork((n) => n < WARM_UP + FRAMES, work)).slice(WARM_UP);
}

/** What 95 of 100 frames of the stage take at most. */
export async function timeScene(work: (frame: number) => void = () => {}): Promise<number> {
  return slowFrame(await timeStage(work));
}

/** A drag whose middle is (x, y). `dx` and `dy` are half of its way. */
interface Stroke {
  readonly x: number;
  readonly y: number;
  readonly dx: number;
  readonly dy: number;
}

/** Drags again and again. Call the returned function before each frame. */
export function drawStrokes(strokeAt: (stroke: number) => Stroke, frames = 10): (frame: number) => void {
  const { touch } = Engine.getInstance();
  let stroke: Stroke;
  /** The finger's position: 1 is the start of the drag, and −1 its end. */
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

/** The middle of the stage below the HUD, where a drag moves the scene. */
export function sceneMiddle(): { x: number; y: number } {
  const { stageWidth, stageHeight } = Engine.getInstance().stage;
  return { x: stageWidth / 2, y: stageHeight * 0.58 };
}

/**
 * What 95 of 100 frames of an animation take at most. It plays three times, and only the last counts, since its
 * pictures load during the others.
 */
export async function timeShow(begin: () => void): Promise<number> {
  const times = await timeWork(
    (n) => n < 3 * SHOW,
    (n) => n % SHOW === 0 && begin(),
  );
  return slowFrame(times.slice(-SHOW));
}

/** What 95 of 100 frames take at most while a list is flung to its end and back, or `way` pixels far. */
export function timeFling(
  list: Scroller,
  { speed = FLING_SPEED, way = list.contentHeight - list.height } = {},
): Promise<number> {
  const from = list.scrollV;
  // A list that isn't at its beginning is flung backwards.
  const direction = from > 0 ? -1 : 1;
  return timeScene((n) => {
    list.scrollV = from + direction * (way - Math.abs(way - ((n * speed) % (2 * way))));
  });
}
