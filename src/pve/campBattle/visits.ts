/*
 * Lists the routes by which a tour reaches each window; all start from the same `CAMPS` step.
 */
import type { Visit } from '#test/tour/Visit';

const CAMPS = 'gBtnGameHall > 阵营战';

export default [
  { name: 'CampBattlePanel', steps: [CAMPS] },
  { name: 'CampBattleDupPanel', steps: [CAMPS, 'gImgCamp_2'] },
  { name: 'CampBattleRankPanel', steps: [CAMPS, 'gBtnRank'] },
  { name: 'CampBattleStageAwardPanel', steps: [CAMPS, 'gBtnAward'] },
  { name: 'its shop', steps: [CAMPS, 'gBtnShop'] },
] satisfies Visit[];
