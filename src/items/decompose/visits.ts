/*
 * Lists the taps that lead the tour to the decompose dialog and the window of gains.
 */
import type { Visit } from '#test/tour/Visit';

const bag = ['gBtnBag', '装备'];

export default [
  { name: 'EquipDecomposePanel', steps: [...bag, '+5', '分解', { until: '和氏璧碎片' }] },
  {
    name: 'HeroRebirthGetPropPanel',
    start: 'late',
    steps: [...bag, '+5', '分解', { until: '和氏璧碎片' }, 'gBtnDecompose', { wait: 400 }],
  },
] satisfies Visit[];
