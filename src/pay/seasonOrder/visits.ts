import type { Visit } from '#test/tour/Visit';

const merged = { start: 'late', gm: ['merge server'] } as const;
const ORDER = '@RIGHT_TOP_ICON_CLICK=685';

export default [
  { name: 'SeasonOrderTabPanel', ...merged, steps: [ORDER] },
  { name: 'its levels', ...merged, steps: [ORDER, '等级奖励'] },
  { name: 'SeasonOrderAdvancePanel', ...merged, steps: [ORDER, 'gBtnAdvance'] },
] satisfies Visit[];
