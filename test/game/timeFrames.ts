// What the benches share that play the whole client.
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { GameManager } from '#core/state/GameManager';
import { Engine, FRAME_TIME } from '#engine/Engine';

const PATIENCE = 120_000;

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

/** The script of each frame in their order, with what is done before it. */
export async function timeWork(goesOn: (frame: number) => unknown, work: (frame: number) => void): Promise<number[]> {
  const engine = Engine.getInstance();
  const times: number[] = [];
  engine.pause();
  for (let start = 0; goesOn(times.length); ) {
    // At the game's own pace, so that the browser draws, loads and collects in between as it does in play.
    do await new Promise(requestAnimationFrame);
    while (performance.now() - start < FRAME_TIME - 2);
    engine.resume();
    start = performance.now();
    work(times.length);
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
    engine.pause();
  }
  engine.resume();
  return times;
}
