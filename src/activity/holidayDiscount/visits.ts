/*
 * Tells the test tour how to reach the shop.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HolidayDiscountsPanel', start: 'late', steps: ['icon:HAPPY_NEW_YEAR > 新春折扣'] },
] satisfies Visit[];
