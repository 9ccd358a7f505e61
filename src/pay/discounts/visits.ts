import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'NewPlayerDiscountView', steps: ['@RIGHT_TOP_ICON_CLICK=736'] },
  { name: 'WeeklyDiscountView', steps: ['@OPEN_WELFARE_HALL=19'] },
  { name: 'MonthlyLimitPanel', steps: ['@OPEN_WELFARE_HALL=25'] },
  { name: 'NewServerDiscountView', steps: ['@OPEN_WELFARE_HALL=37'] },
  { name: 'DayDiscountView', steps: ['@OPEN_CAMPAIGNHALL_VIEW=22'] },
] satisfies Visit[];
