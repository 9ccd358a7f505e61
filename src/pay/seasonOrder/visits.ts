/*
 * Lists the tour's steps to the windows of the season pass. All start from its icon.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * Shared by all visits: without a merged server there is no season, and so no icon to tap.
 */
const merged = { start: 'late', gm: ['merge server'] } as const;
const ORDER = 'icon:SEASON_ORDER_1';

export default [
  { name: 'SeasonOrderTabPanel', ...merged, steps: [ORDER] },
  { name: 'its levels', ...merged, steps: [ORDER, '等级奖励'] },
  { name: 'SeasonOrderAdvancePanel', ...merged, steps: [ORDER, 'gBtnAdvance'] },
] satisfies Visit[];
