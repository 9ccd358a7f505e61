import { pageList } from '#activity/shared/pageList';
import { LayerManager } from '#core/app/LayerManager';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { KingDomWarRewardItem } from '#pay/warToken/KingdomWarRewardPanel';
import { kingdomWarTokenManager } from '#pay/warToken/kingdomWarTokenManager';
import { M_COUNTRY_ORDER_CFG, M_COUNTRY_ORDER_MY_INFO } from '#pay/warToken/messages';
import { make } from '#sandbox/game/records';
import { furnish } from '../game/furnish';

const SCROLLING = 'scrolling 60 stages of six items that can all be claimed, 95 of 100 frames';

/** Milliseconds of script. */
export const limits = { [SCROLLING]: 10 };

const FRAMES = 300;
const WARM_UP = 120;
const SPEED = 40;
const STAGES = 60;
const PITCH = 142;

const itemsOf = (...tids: number[]) => tids.map((tid) => ({ tid, count: 5 }));

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const engine = Engine.getInstance();
  await furnish(engine.stage);
  const token = kingdomWarTokenManager.getInstance();
  token.onCountryConfigHandler(
    make(M_COUNTRY_ORDER_CFG, {
      stageList: Array.from({ length: STAGES }, (_, at) => ({
        id: at + 1,
        gradeNum: 100 * (at + 1),
        awardList: itemsOf(100004, 111103),
        seniorAwardList: itemsOf(100002, 110001, 110057, 110401),
      })),
    }),
  );
  token.onMyInfoHandler(make(M_COUNTRY_ORDER_MY_INFO, { score: 100 * STAGES }));
  const list = LayerManager.popLayer.addChild(pageList(KingDomWarRewardItem, 368, 898));
  list.updateData(token.levels);
  const way = STAGES * PITCH - list.height;
  const times: number[] = [];
  for (let n = 0; n < WARM_UP + FRAMES; n++) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    list.scrollV = way - Math.abs(way - ((n * SPEED) % (2 * way)));
    engine.frame(FRAME_TIME);
    if (n >= WARM_UP) times.push(performance.now() - start);
  }
  list.removeFromParent();
  return { [SCROLLING]: times.sort((a, b) => a - b)[Math.floor(FRAMES * 0.95)] };
}
