/*
 * Builds steps 0 to 10 for each treasure, raising three rates equally. Step 4 gives 600 of each
 * for 25 items.
 */
import { AttType } from '#core/const/AttType';
import { RelicItem, rungs } from '../catalogue';

const RATES = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG, AttType.BING_LI_JIA_CHENG];

export default rungs(10, (step) => ({
  step,
  need_lvl: 15 + 6 * step,
  attr: RATES.map((type) => ({ type, val: 150 * step })),
  item_cost: [{ tid: RelicItem.STEP, num: 5 + 5 * step }],
}));
