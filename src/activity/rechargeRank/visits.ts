/*
 * Tells the window tour how to reach the ranking's panel and both award windows, starting from the
 * hall.
 */
import type { Visit } from '#test/tour/Visit';

const HALL = 'icon:ACTIVITY_ICON > 充值排行';

export default [
  { name: 'RechargeRankPanel', steps: [HALL] },
  { name: 'RechargeRankGetRewardView', steps: [HALL, '320,531'] },
  { name: 'RechargeRankAwardPanel', steps: [HALL, 'gBtnAwards'] },
] satisfies Visit[];
