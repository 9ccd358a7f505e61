/*
 * Lists the steps by which a tour reaches the card pages; one visit runs a gm command before its
 * steps.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'PersonalCardView', steps: ['icon:WELFARE_ICON > 终身卡'] },
  { name: 'LuxuriousWeekCardView', steps: ['icon:WELFARE_ICON > 豪华周卡'] },
  { name: 'DiyWeekCardView', steps: ['icon:WELFARE_ICON > 自选周卡', '豪华自选', '138,790', '436,790'] },
  { name: 'a lifetime card that is held', gm: ['pay 47 1'], steps: ['点击任意处继续', 'icon:WELFARE_ICON > 终身卡'] },
] satisfies Visit[];
