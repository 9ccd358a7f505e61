import type { Visit } from '#test/tour/Visit';

const HALL = '@OPEN_CAMPAIGNHALL_VIEW=2300';

export default [
  { name: 'RechargeRankPanel', steps: [HALL] },
  { name: 'RechargeRankGetRewardView', steps: [HALL, '@OPEN_RECHARGE_RANK_GET_REWARD_VIEW=3'] },
  { name: 'RechargeRankAwardPanel', steps: [HALL, 'gBtnAwards'] },
] satisfies Visit[];
