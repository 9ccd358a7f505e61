import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedAccPanel', gm: ['pay 1 30'], steps: ['点击任意处继续', '@OPEN_OPERATE_ACTIVITY_PANEL=10'] },
] satisfies Visit[];
