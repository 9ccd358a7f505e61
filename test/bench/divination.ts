import { DivineManager } from '#activity/divination/DivineManager';
import { DivineView } from '#activity/divination/DivineView';
import { LayerManager } from '#core/app/LayerManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { furnish } from '../game/furnish';

const ROLLING = 'a strip of 36 awards rolling by, 95 of 100 frames';

/** Milliseconds of script. */
export const limits = { [ROLLING]: 10 };

const AWARDS = 36;
const FRAMES = 300;
const WARM_UP = 120;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const divine = DivineManager.getInstance();
  const known = divine.awardList;
  divine.parseAwardConfig(
    Object.fromEntries(
      Array.from({ length: AWARDS }, (_, at) => [at + 1, { ...known[at % known.length], rate: at + 1 }]),
    ),
  );
  const page = LayerManager.popLayer.addChild(new DivineView());
  const times: number[] = [];
  for (let n = 0; n < WARM_UP + FRAMES; n++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    engine.frame(FRAME_TIME);
    if (n >= WARM_UP) times.push(performance.now() - start);
  }
  page.removeFromParent();
  return { [ROLLING]: times.sort((a, b) => a - b)[Math.floor(FRAMES * 0.95)] };
}
