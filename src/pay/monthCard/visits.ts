import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MonthCardView', steps: ['@OPEN_WELFARE_HALL=1004'] },
  { name: 'a card that is held', gm: ['pay 30 1'], steps: ['点击任意处继续', '@OPEN_WELFARE_HALL=1004'] },
] satisfies Visit[];
