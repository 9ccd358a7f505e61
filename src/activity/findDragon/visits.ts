/*
 * Leads the tour to the race's page and from there to its two windows, one by position and one by
 * button.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const HALL = 'icon:KINGDOM_CELEBRATION_ICON > 寻龙探宝';

export default [
  { name: 'FindDragonPanel', start, steps: [HALL] },
  { name: 'TreasureRankGetRewardView', start, steps: [HALL, '320,531'] },
  { name: 'TreasureRankAwardPanel', start, steps: [HALL, 'gBtnAwards'] },
] satisfies Visit[];
