/*
 * Tells the tour which icon and label lead to each gift page.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FestivalGiftPanel', steps: ['icon:FAMILY > 阖家福礼'] },
  { name: 'PreferentialGiftPanel', steps: ['icon:FAMILY > 佳节特惠'] },
] satisfies Visit[];
