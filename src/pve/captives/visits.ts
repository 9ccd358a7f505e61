import type { Visit } from '#test/tour/Visit';

const gm = ['add captive 1009', 'add captive 4005', 'add captive 4014'];
const CAMP = ['@CITY_MAP_SETTLED', { until: '招降成功率' }, { wait: 600 }];

export default [
  { name: 'CityHeroCapitalateView', gm, steps: [...CAMP, 'gBtnAdd', 'gBtnAdd'] },
  {
    name: 'after a refusal',
    gm: ['add captive 1003', 'add captive 1002'],
    steps: [...CAMP, 'gBtnKill', '确定', { wait: 500 }, 'gBtnRecruit', { wait: 12_000 }],
  },
] satisfies Visit[];
