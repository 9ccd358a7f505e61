/*
 * Times a fling through the ranking of a recharge race. Configuration, own progress and places go
 * to the manager in this order, and only then is the board created and its inner `gList` flung.
 */
import { M_ACT_PAY_RANK_CFG, M_ACT_PAY_RANK_LIST, M_ACT_PAY_RANK_MY_INFO } from '#activity/rechargeRank/messages';
import { RechargeRankManager } from '#activity/rechargeRank/RechargeRankManager';
import { RECHARGE_RACE } from '#activity/rechargeRank/RechargeRankPanel';
import { RaceBoard } from '#activity/shared/race/RaceBoard';
import { LayerManager } from '#core/app/LayerManager';
import { Engine } from '#engine/Engine';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { timeFling } from '#test/game/timeFrames';

const SCROLLING = 'scrolling 50 places of four items under five shaking boxes, 95 of 100 frames';

/** In milliseconds of script time. */
export const limits = { [SCROLLING]: 10 };

const PLACES = 50;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await furnish(Engine.getInstance().stage);
  const awardList = [110057, 110401, 111025, 110053].map((tid) => ({ tid, count: 5 }));
  const race = RechargeRankManager.getInstance();
  // The stages ask for 500 down to 100, and a single entry gives all 50 places the same four
  // awards.
  race.getPayRankConfig(
    make(M_ACT_PAY_RANK_CFG, {
      stageList: [5, 4, 3, 2, 1].map((id) => ({ id, chargeNum: 100 * id, awardList })),
      rankList: [{ min: 1, max: PLACES, awardList }],
    }),
  );
  // A payment of 500 reaches even the highest stage, so all five are attained.
  race.getPayRankMyInfo(make(M_ACT_PAY_RANK_MY_INFO, { accPay: 500 }));
  // Amounts fall by one from place to place, from 900 at rank 1 to 851 at rank 50, so they agree
  // with the ranks.
  race.getPayRankList(
    make(M_ACT_PAY_RANK_LIST, {
      list: Array.from({ length: PLACES }, (_, at) => ({
        id: `${at + 1}`,
        name: `第${at}路诸侯`,
        num: 900 - at,
        rank: at + 1,
      })),
    }),
  );
  const board = LayerManager.popLayer.addChild(new RaceBoard(RECHARGE_RACE));
  const time = await timeFling(board.gList);
  board.removeFromParent();
  return { [SCROLLING]: time };
}
