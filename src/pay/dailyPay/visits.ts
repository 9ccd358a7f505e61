import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'DailyPayView', steps: ['@OPEN_CAMPAIGNHALL_VIEW=38'] },
  // Other events may show what they give for a payment, too.
  {
    name: 'earned',
    gm: ['pay 1 30'],
    steps: ['点击任意处继续', '@OPEN_CAMPAIGNHALL_VIEW=38', { wait: 900 }, '320,300'],
  },
] satisfies Visit[];
