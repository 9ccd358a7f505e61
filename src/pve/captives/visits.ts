/*
 * Lists scripted visits to the captives windows. Each one has a name, the commands that set up its
 * captives and the steps, which begin with the shared `CAMP` waits.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['add captive 1009', 'add captive 4005', 'add captive 4014'];
const CAMP = [{ until: '招降成功率' }, { wait: 600 }];

export default [
  { name: 'CityHeroCapitalateView', gm, steps: [...CAMP, 'gBtnAdd', 'gBtnAdd'] },
  { name: 'AlertMultiple', gm: ['add captive 1009'], steps: [...CAMP, 'gBtnClose'] },
  {
    name: 'after a refusal',
    gm: ['add captive 1003', 'add captive 1002'],
    steps: [
      ...CAMP,
      'gBtnKill',
      '确定',
      { until: '点击任意处继续' },
      '320,600',
      '稍后再说',
      'gBtnRecruit',
      { wait: 12_000 },
    ],
  },
] satisfies Visit[];
