import { Engine, FRAME_TIME } from '#engine/Engine';
import { furnish } from '#test/game/furnish';
import { GetRewardTipsPanel2 } from '#ui/reward/GetRewardTipsPanel2';

const SCROLLING = 'scrolling through a reward of 100 pieces, 95 of 100 frames';

/** Milliseconds of script. */
export const limits = { [SCROLLING]: 10 };

const FRAMES = 200;
const STEP = 16;
/** Of every slot and quality, as composing all gives them. */
const PIECES = Array.from({ length: 100 }, (_, i) => ({ tid: 115102 + 100 * (i % 4) + (i % 5), count: 1 }));

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const panel = GetRewardTipsPanel2.getInstance();
  panel.show(PIECES);
  const times: number[] = [];
  engine.pause();
  for (let n = 0; n < FRAMES; n++) {
    await new Promise(requestAnimationFrame);
    engine.resume();
    const start = performance.now();
    panel.gScroll.scrollV = n * STEP;
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
    engine.pause();
  }
  panel.close();
  engine.resume();
  return { [SCROLLING]: times.sort((a, b) => a - b)[Math.floor(FRAMES * 0.95)] };
}
