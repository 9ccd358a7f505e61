import type { Visit } from '#test/tour/Visit';

const ACADEMY = 'building:SCIENCE > gBtnEnter';
/** Where the details button of a row is. */
const details = (row: number) => `548,${276 + 157 * row}`;
/**
 * A science that the late player has researched completely. The list doesn't lead to its details. A player sees them
 * when he buys the last level.
 */
const FINISHED = 103;

export default [
  { name: 'ScienceView', steps: [ACADEMY] },
  { name: 'ScienceDetailsView', steps: [ACADEMY, '武将', details(1)] },
  { name: 'ScienceUpLvSucView', steps: [ACADEMY, '武将', details(2), 'gBtnComplete', { until: '兵甲精良' }] },
  { name: 'a research runs', start: 'late', steps: [ACADEMY, '军事', details(2), 'gBtnStudy', { until: '求助' }] },
  {
    name: 'beside a running research',
    gm: ['skip hours 1'],
    steps: [ACADEMY, details(2), 'gBtnStudy', 'gBtnClose', details(1)],
  },
  { name: 'QueueSpeedUpPanelNew', gm: ['skip hours 2'], steps: [ACADEMY, details(1), 'gBtnStudy', '求助', '加速'] },
  { name: 'all sciences', start: 'late', steps: [ACADEMY, 'gBtnToggle'] },
  { name: 'at the top level', start: 'late', steps: [`@OPEN_SCIENCE_DETAILS_VIEW=${FINISHED}`, { until: 'Lv.10' }] },
] satisfies Visit[];
