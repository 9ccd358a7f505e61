import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'PersonalCardView', steps: ['@OPEN_WELFARE_HALL=30'] },
  { name: 'LuxuriousWeekCardView', steps: ['@OPEN_WELFARE_HALL=31'] },
  { name: 'DiyWeekCardView', steps: ['@OPEN_WELFARE_HALL=39', '豪华自选', '138,790', '436,790'] },
  { name: 'a lifetime card that is held', gm: ['pay 47 1'], steps: ['点击任意处继续', '@OPEN_WELFARE_HALL=30'] },
] satisfies Visit[];
