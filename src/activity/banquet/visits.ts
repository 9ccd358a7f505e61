/*
 * Lists the steps that take the tour to the banquet page and from there to the choice of an award.
 */
import type { Visit } from '#test/tour/Visit';

const PAGE = 'icon:HAPPY_NEW_YEAR > 新年夜宴';

export default [
  { name: 'NewYearBanquetPanel', start: 'late', steps: [PAGE, { wait: 800 }] },
  { name: 'BanquetSelectPanel', start: 'late', steps: [PAGE, 'gBtnChoose', { wait: 500 }] },
] satisfies Visit[];
