import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'DailyPayView', steps: ['@OPEN_CAMPAIGNHALL_VIEW=38'] },
  { name: 'a day of paying', gm: ['pay 1 30'], steps: ['点击任意处继续', '@OPEN_CAMPAIGNHALL_VIEW=38'] },
] satisfies Visit[];
