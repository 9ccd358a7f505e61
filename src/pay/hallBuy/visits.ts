import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'CampaignHallDailyBuyPanel', steps: ['@OPEN_SERVER_ACTVITY=9', { wait: 1500 }] },
] satisfies Visit[];
