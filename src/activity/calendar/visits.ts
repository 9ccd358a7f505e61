/*
 * Leads the tour to the calendar window and, after a skipped day, to the gift.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'CalendarPanel', steps: ['gBtnSolorTerm'] },
  { name: 'CalendarAwardView', gm: ['skip days 1'], steps: ['@GAME_START', { until: '领取节礼' }] },
] satisfies Visit[];
