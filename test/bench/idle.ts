import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameManager } from '#core/state/GameManager';
import { Engine, FRAME_TIME } from '#engine/Engine';

const MARCH = "a frame of the campaign's march, in 95 of 100";

/** Milliseconds of script. */
export const limits = { [MARCH]: 10 };
export const atLogin = true;

/** The entry, and two waves with their fall. */
const FRAMES = 550;

async function until(question: () => unknown, what: string): Promise<void> {
  for (const start = performance.now(); !question(); await new Promise(requestAnimationFrame)) {
    if (performance.now() - start > 120_000) throw new Error(`${what} never came`);
  }
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  const isUncovered = () => !LoadingView.isShow && LoadingSceneView.getInstance().isFinish;
  await until(() => GameManager.getInstance().isOpenMainCityMap && isUncovered(), 'the city');
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await until(() => SceneManager.getInstance().sceneId === Scene_Type.COPYCITY_MAP && isUncovered(), 'the campaign');
  const times: number[] = [];
  engine.pause();
  for (let start = 0; times.length < FRAMES; ) {
    do await new Promise(requestAnimationFrame);
    while (performance.now() - start < FRAME_TIME - 2);
    engine.resume();
    start = performance.now();
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
    engine.pause();
  }
  engine.resume();
  times.sort((a, b) => a - b);
  return { [MARCH]: times[Math.floor(FRAMES * 0.95)] };
}
