/*
 * Tells the tour how to open the page from the hall.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AccumulateDaysGiftPanel', steps: ['icon:WELFARE_ICON > 累日豪礼'] }] satisfies Visit[];
