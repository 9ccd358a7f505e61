import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'DailyPayView', steps: ['icon:ACTIVITY_ICON > 每日充值'] },
  // The first tap closes the rewards that other events may show for the payment.
  {
    name: 'earned',
    gm: ['pay 1 30'],
    steps: ['点击任意处继续', 'icon:ACTIVITY_ICON > 每日充值', { wait: 900 }, '320,300'],
  },
] satisfies Visit[];
