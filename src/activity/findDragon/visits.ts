import type { Visit } from '#test/tour/Visit';

const start = 'late';
const HALL = '@OPEN_KINGDOM_CELEBRATION_PANEL=2301';

export default [
  { name: 'FindDragonPanel', start, steps: [HALL] },
  { name: 'TreasureRankGetRewardView', start, steps: [HALL, '@OPEN_FIND_DRAGON_RANK_GET_REWARD_VIEW=3'] },
  { name: 'TreasureRankAwardPanel', start, steps: [HALL, 'gBtnAwards'] },
] satisfies Visit[];
