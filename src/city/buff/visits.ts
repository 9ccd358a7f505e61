/*
 * Leads a tour to the buff window and to the question about a running truce, which needs a second
 * use.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainCityBuffPanel', steps: ['building:MAINCITY > gBtnEnter', '免战'] },
  {
    name: 'MapTruceTipView',
    start: 'late',
    steps: ['building:MAINCITY > gBtnEnter', '免战', 'gBtnUse', '确定', { wait: 500 }, 'gBtnUse'],
  },
] satisfies Visit[];
