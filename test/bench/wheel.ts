import { Wheel } from '#activity/wheel/Wheel';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/url/UrlManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { furnish } from '../game/furnish';

const TURNING = 'turning a wheel of which four prizes are gone, 95 of 100 frames';

/** Milliseconds of script. */
export const limits = { [TURNING]: 10 };

const WARM_UP = 120;
/** As long as the wheel turns. */
const FRAMES = 88;
const ROUNDS = 4;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const wheel = LayerManager.popLayer.addChild(new Wheel());
  const prizes = [110057, 110055, 110054, 110053, 110401, 110402, 110043, 110062];
  wheel.dress({
    rim: UrlManager.getHappyTurntableResByStr('turnplateBg.png'),
    disc: UrlManager.getHappyTurntableResByStr('turntable_1.png'),
    pointer: 'lotteryDraw_json.point_2_png',
    hub: 'lotteryDraw_json.circle_2_png',
  });
  const times: number[] = [];
  // The engine's own frames would turn the wheel too.
  engine.pause();
  for (let round = 0; round < ROUNDS; round++) {
    wheel.removeFromParent();
    LayerManager.popLayer.addChild(wheel);
    wheel.show(prizes.map((tid, at) => ({ tid, count: 1, isGone: at % 2 === 0 })));
    for (let n = 0; n < WARM_UP + FRAMES; n++) {
      if (n === WARM_UP) wheel.play([{ tid: prizes[3], count: 1 }]);
      await new Promise(requestAnimationFrame);
      engine.resume();
      const start = performance.now();
      engine.frame(FRAME_TIME);
      if (n >= WARM_UP) times.push(performance.now() - start);
      engine.pause();
    }
  }
  engine.resume();
  wheel.removeFromParent();
  return { [TURNING]: times.sort((a, b) => a - b)[Math.floor(times.length * 0.95)] };
}
