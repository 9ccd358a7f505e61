/*
 * Gives the taps and waits that open the search drawer and, one level lower, the award window of a
 * sweep.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = ['gBtnWarMap', { wait: 2500 }, 'gBtnSearch', { until: '扫荡一次' }, { wait: 1500 }];

export default [
  { name: 'SearchPointResPanel', steps: OPEN },
  {
    name: 'MapMonsterSweepAwardPanel',
    start: 'late',
    steps: [...OPEN, 'gBtnMinus', 'gBtnSweepSeveral', { until: '共获得' }],
  },
] satisfies Visit[];
