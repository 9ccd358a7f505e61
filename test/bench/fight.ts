import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { GameManager } from '#core/state/GameManager';
import { GameSocket } from '#core/wire/GameSocket';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { FightManager, TOP_RATE } from '#fight/data/FightManager';
import { C_GM_COMMAND } from '#gm/messages';

const CROWDED = 'a frame of twelve full squads at the top speed, in 95 of 100';
const USUAL = 'the same, in half of them';

/** Milliseconds of script. */
export const limits = { [CROWDED]: 10, [USUAL]: 10 };
export const atLogin = true;
export const asMaster = true;

/** Far more than the fight takes. */
const MOST_FRAMES = 3000;

async function until(question: () => unknown, what: string): Promise<void> {
  for (const start = performance.now(); !question(); await new Promise(requestAnimationFrame)) {
    if (performance.now() - start > 120_000) throw new Error(`${what} never came`);
  }
}

/** From the march-in, over twelve skills on all, to the fall of a whole side. */
export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  const fights = FightManager.getInstance();
  const isUncovered = () => !LoadingView.isShow && LoadingSceneView.getInstance().isFinish;
  await until(() => GameManager.getInstance().isOpenMainCityMap && isUncovered(), 'the city');
  GameSocket.getInstance().request(C_GM_COMMAND, { cmd: 'fight crowded' });
  await until(() => fights.livethingDic.size, 'the fight');
  fights.rate = TOP_RATE;
  const times: number[] = [];
  engine.pause();
  for (let start = 0; fights.livethingDic.size; ) {
    if (times.length > MOST_FRAMES) throw new Error('the fight never ended');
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
  return { [CROWDED]: times[Math.floor(times.length * 0.95)], [USUAL]: times[times.length >> 1] };
}
