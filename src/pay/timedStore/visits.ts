import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedTimeStorePanel', gm: ['pay 35 1'], steps: ['点击任意处继续', '@OPEN_OPERATE_ACTIVITY_PANEL=3'] },
] satisfies Visit[];
