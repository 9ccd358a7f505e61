/*
 * Leads a tour to the shop after a gm command.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'CelebrationShopPanel',
    gm: ['pay 42 1'],
    steps: ['点击任意处继续', 'icon:KINGDOM_CELEBRATION_ICON > 庆典商店'],
  },
] satisfies Visit[];
