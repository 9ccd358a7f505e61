/*
 * Times a fling through the reward list of the war token, with data made here and passed straight
 * to the manager's handlers. Stages and score are both set before `levels` is read for the list.
 */
import { pageList } from '#activity/shared/pageList';
import { LayerManager } from '#core/app/LayerManager';
import { Engine } from '#engine/Engine';
import { KingDomWarRewardItem } from '#pay/warToken/KingdomWarRewardPanel';
import { kingdomWarTokenManager } from '#pay/warToken/kingdomWarTokenManager';
import { M_COUNTRY_ORDER_CFG, M_COUNTRY_ORDER_MY_INFO } from '#pay/warToken/messages';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { timeFling } from '#test/game/timeFrames';

const SCROLLING = 'scrolling 60 stages of six items that can all be claimed, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10 };

const STAGES = 60;

const itemsOf = (...tids: number[]) => tids.map((tid) => ({ tid, count: 5 }));

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const token = kingdomWarTokenManager.getInstance();
  // Each stage has two ordinary and four senior awards, hence six items in a row. Stage 1 needs a
  // score of 100, stage 60 one of 6,000.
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
  // The score equals what the last stage needs, so no stage is out of reach.
  token.onMyInfoHandler(make(M_COUNTRY_ORDER_MY_INFO, { score: 100 * STAGES }));
  const list = LayerManager.popLayer.addChild(pageList(KingDomWarRewardItem, 368, 898));
  list.updateData(token.levels);
  const time = await timeFling(list);
  list.removeFromParent();
  return { [SCROLLING]: time };
}
