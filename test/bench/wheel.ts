/*
 * Times the frames in which a prize wheel turns. One wheel is dressed once and goes through four
 * rounds: it is put on the stage anew, rests, and then plays. All frames are timed, but only those
 * from the start of the turning count.
 */
import { Wheel } from '#activity/wheel/Wheel';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/url/UrlManager';
import { Engine } from '#engine/Engine';
import { furnish } from '#test/game/furnish';
import { slowFrame, timeWork } from '#test/game/timeFrames';

const TURNING = 'turning a wheel of which four prizes are gone, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [TURNING]: 10 };

const ROUNDS = 4;
/** How many frames a round takes, and after how many of them the wheel begins to turn. */
const ROUND = 208;
const REST = 120;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const wheel = new Wheel();
  const prizes = [110057, 110055, 110054, 110053, 110401, 110402, 110043, 110062];
  wheel.dress({
    rim: UrlManager.getHappyTurntableResByStr('turnplateBg.png'),
    disc: UrlManager.getHappyTurntableResByStr('turntable_1.png'),
    pointer: 'lotteryDraw_json.point_2_png',
    hub: 'lotteryDraw_json.circle_2_png',
  });
  const times = await timeWork(
    (n) => n < ROUNDS * ROUND,
    (n) => {
      if (n % ROUND === 0) {
        wheel.removeFromParent();
        LayerManager.popLayer.addChild(wheel);
        // Places 0, 2, 4 and 6 are gone. The wheel later plays for `prizes[3]`, which is at an odd
        // place and so still there.
        wheel.show(prizes.map((tid, at) => ({ tid, count: 1, isGone: at % 2 === 0 })));
      } else if (n % ROUND === REST) wheel.play([{ tid: prizes[3], count: 1 }]);
    },
  );
  wheel.removeFromParent();
  // Keeps frames 120 to 207 of each round, which is 352 of 832.
  return { [TURNING]: slowFrame(times.filter((_, n) => n % ROUND >= REST)) };
}
