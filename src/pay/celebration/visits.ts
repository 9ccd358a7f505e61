import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'CelebrationShopPanel',
    gm: ['pay 42 1'],
    steps: ['点击任意处继续', '@OPEN_KINGDOM_CELEBRATION_PANEL=2303'],
  },
] satisfies Visit[];
