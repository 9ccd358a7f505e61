/*
 * Lists the visits to the merge notices, which start ten days later, when the icon is there to be
 * tapped.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:MERGE_COUNTRY_NOTICE';
const announced = { start: 'late', gm: ['skip days 10'] } as const;

export default [
  { name: 'MergeCountryNoticePanel', ...announced, steps: [OPEN] },
  { name: 'the new season', ...announced, steps: [OPEN, '赛季预告'] },
  { name: 'WaitMergeCountryDetailPanel', ...announced, steps: [OPEN, '赛季预告', 'gBtnDetail2'] },
] satisfies Visit[];
