/*
 * Lists the routes to five hero windows, each with a window name, the common start and its steps
 * in order.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const chosen = ['gBtnBag > 将魂 > gBtnAction', '蜀', 'gBtnOneKey'];
/**
 * Serves as a whole route by itself, and as the beginning of the longer one that goes on to
 * `gGroupCentre`.
 */
const filled = ['gBtnBag > 将魂 > gBtnAction > 合成', 'gBtnOneKey'];

export default [
  {
    name: 'HeroSoulDecomposeTabView',
    start,
    steps: ['gBtnBag > 将魂', 'gBtnAction', 'gBtnOneKey', { wait: 2500 }],
  },
  { name: 'HeroSoulDecomposePreviewPanel', start, steps: [...chosen, 'gBtnDecompose', { until: '魂玉' }] },
  {
    name: 'HeroSoulDecomposeGetPropPanel',
    start,
    steps: [
      'gBtnBag > 将魂 > gBtnAction',
      '群',
      '70,620',
      'gBtnDecompose',
      { until: '魂玉' },
      'gBtnDecompose',
      { wait: 500 },
    ],
  },
  { name: 'HeroComposeTabView', start, steps: filled },
  { name: 'HeroCardAwardPreView', start, steps: [...filled, 'gGroupCentre'] },
] satisfies Visit[];
