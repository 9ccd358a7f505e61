import type { Visit } from '#test/tour/Visit';

const ORDER = '@OPEN_OPERATE_ACTIVITY_PANEL=28';

export default [
  { name: 'GodHeroOrderView', steps: [ORDER] },
  { name: 'its levels', steps: [ORDER, '等级奖励'] },
  { name: 'GodHeroOrderAdvancePanel', steps: [ORDER, 'gBtnAdvance'] },
] satisfies Visit[];
