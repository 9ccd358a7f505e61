import type { Visit } from '#test/tour/Visit';

// Beyond the tiles around the city, on which finds are placed by lot.
const OPEN = ['@ENTER_WARFARE_MAP={"pos":{"x":125,"y":160},"showMenu":true}', { wait: 3500 }, '迁城'];

export default [
  { name: 'MapMoveCityView', steps: OPEN },
  { name: 'moved', gm: ['add prop 110201 1'], steps: [...OPEN, '使用', '确定', { until: '迁城成功' }, { wait: 600 }] },
] satisfies Visit[];
