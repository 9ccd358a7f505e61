import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'NewDailyFirstPayView', steps: ['icon:ACT_DAILY_FIRST_PAY'] },
  // The first tap closes the rewards that other events may show for the payment.
  {
    name: 'earned',
    gm: ['pay 1 30'],
    steps: ['点击任意处继续', 'icon:ACT_DAILY_FIRST_PAY', { wait: 900 }, '320,560'],
  },
] satisfies Visit[];
