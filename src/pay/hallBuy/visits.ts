import type { Visit } from '#test/tour/Visit';

export default [{ name: 'CampaignHallDailyBuyPanel', steps: ['@OPEN_SERVER_ACTVITY=1', '限时抢购'] }] satisfies Visit[];
