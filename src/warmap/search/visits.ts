import type { Visit } from '#test/tour/Visit';

const OPEN = ['@MOVE_AND_OPEN_SEARCH_POINT_RES_PANEL', { until: '扫荡一次' }, { wait: 1500 }];

export default [
  { name: 'SearchPointResPanel', steps: OPEN },
  {
    name: 'MapMonsterSweepAwardPanel',
    start: 'late',
    steps: [...OPEN, 'gBtnMinus', 'gBtnSweepSeveral', { until: '共获得' }],
  },
] satisfies Visit[];
