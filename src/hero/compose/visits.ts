import type { Visit } from '#test/tour/Visit';

const start = 'late';
const chosen = ['@OPEN_HERO_SOUL_PANEL', '蜀', 'gBtnOneKey'];
const filled = ['@OPEN_HERO_SOUL_PANEL=1', 'gBtnOneKey'];

export default [
  {
    name: 'HeroSoulDecomposeTabView',
    start,
    steps: ['@OPEN_BAG_VIEW=6', 'gBtnAction', 'gBtnOneKey', { wait: 2500 }],
  },
  { name: 'HeroSoulDecomposePreviewPanel', start, steps: [...chosen, 'gBtnDecompose', { until: '魂玉' }] },
  {
    name: 'HeroSoulDecomposeGetPropPanel',
    start,
    steps: [
      '@OPEN_HERO_SOUL_PANEL',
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
