import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'NewDailyFirstPayView', steps: ['@RIGHT_TOP_ICON_CLICK=726'] },
  // Other events may show what they give for a payment, too.
  {
    name: 'earned',
    gm: ['pay 1 30'],
    steps: ['点击任意处继续', '@RIGHT_TOP_ICON_CLICK=726', { wait: 900 }, '320,560'],
  },
] satisfies Visit[];
