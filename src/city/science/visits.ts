import type { Visit } from '#test/tour/Visit';

const ACADEMY = '@OPEN_SCIENCE_VIEW';
const details = (id: number) => `@OPEN_SCIENCE_DETAILS_VIEW=${id}`;

export default [
  { name: 'ScienceView', steps: [ACADEMY] },
  { name: 'ScienceDetailsView', steps: [ACADEMY, '武将', details(201)] },
  { name: 'ScienceUpLvSucView', steps: [ACADEMY, '武将', details(202), 'gBtnComplete', { until: '兵甲精良' }] },
  { name: 'a research runs', start: 'late', steps: [ACADEMY, '军事', details(302), 'gBtnStudy', { until: '求助' }] },
  {
    name: 'beside a running research',
    gm: ['skip hours 1'],
    steps: [details(102), 'gBtnStudy', { wait: 500 }, details(101)],
  },
  { name: 'QueueSpeedUpPanelNew', gm: ['skip hours 2'], steps: [ACADEMY, details(101), 'gBtnStudy', '求助', '加速'] },
  { name: 'all sciences', start: 'late', steps: [ACADEMY, 'gBtnToggle'] },
  { name: 'at the top level', start: 'late', steps: [details(103)] },
] satisfies Visit[];
