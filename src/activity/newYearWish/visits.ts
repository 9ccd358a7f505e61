/*
 * Tells the tour how to reach the wish page and, from there, the choice of an award.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:HAPPY_NEW_YEAR > 新年许愿';

export default [
  { name: 'NewYearWishPanel', start: 'late', steps: [PAGE] },
  { name: 'NewYearWishAwardSelectPanel', start: 'late', steps: [PAGE, 'gBtnAdd'] },
] satisfies Visit[];
