import type { Visit } from '#test/tour/Visit';

const OVERVIEW = '@OPEN_CAMPAIGN_TIME_RANk_PANEL';

export default [
  { name: 'CampaignTimeRankView', steps: [OVERVIEW] },
  { name: 'CampaignTimeRankPrizeView', steps: [OVERVIEW, 'gBtnEnter'] },
  { name: 'CampaignTimeRankListView', steps: [OVERVIEW, 'gBtnEnter', 'gBtnRank'] },
] satisfies Visit[];
