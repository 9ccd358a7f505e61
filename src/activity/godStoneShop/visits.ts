/*
 * Leads the tour to the god stone shop through the welfare icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodStoneShopPanel', start: 'late', steps: ['icon:WELFARE_ICON > 神石商店'] },
] satisfies Visit[];
