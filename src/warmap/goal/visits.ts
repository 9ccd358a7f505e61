/*
 * Lists, as plain data, the steps by which a tour reaches the goals' windows. Most visits set a
 * goal by a gm command, then enter the map and tap the banner.
 */
import type { Visit } from '#test/tour/Visit';

const ENTER = ['gBtnWarMap', { wait: 2500 }];
/**
 * The same place as `BANNER` in the goals' test, here as a string.
 */
const BANNER = '97,88';

export default [
  { name: 'WorldGoalDetailView', steps: [...ENTER, BANNER] },
  { name: 'WorldGoalTipView', start: 'late', gm: ['world goal 2'], steps: ENTER },
  { name: 'the boss', start: 'late', gm: ['world goal 3'], steps: [...ENTER, '320,900', { wait: 600 }, BANNER] },
  { name: 'WorldGoalGoView', start: 'late', gm: ['world goal 4'], steps: [...ENTER, BANNER] },
  {
    name: 'FightWorldGoalResultWinView',
    start: 'late',
    gm: ['world goal 3', 'set level 50'],
    steps: [
      ...ENTER,
      { clear: true },
      BANNER,
      'gBtnGo > gBtnOneKey > gBtnBattle',
      { until: '跳过' },
      { wait: 3000 },
      '跳过',
      { until: '回放' },
      { wait: 1500 },
    ],
  },
] satisfies Visit[];
