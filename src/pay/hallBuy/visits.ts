/*
 * Tells the tour how to reach the page with the goods.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'CampaignHallDailyBuyPanel', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 限时抢购', { wait: 1500 }] },
] satisfies Visit[];
