/*
 * Leads the test tour to the month card, without and with one held.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MonthCardView', steps: ['icon:WELFARE_ICON > 超值月卡'] },
  { name: 'a card that is held', gm: ['pay 30 1'], steps: ['点击任意处继续', 'icon:WELFARE_ICON > 超值月卡'] },
] satisfies Visit[];
