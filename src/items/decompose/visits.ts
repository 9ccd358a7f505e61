import type { Visit } from '#test/tour/Visit';

const bag = ['@OPEN_BAG_VIEW', '装备'];

export default [
  { name: 'EquipDecomposePanel', steps: [...bag, '12级', '分解', { until: '赤兔碎片' }] },
  {
    name: 'HeroRebirthGetPropPanel',
    steps: [...bag, '5级', '分解', { until: '和氏璧碎片' }, 'gBtnDecompose', { wait: 400 }],
  },
] satisfies Visit[];
