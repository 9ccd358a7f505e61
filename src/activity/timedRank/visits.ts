/*
 * Gives the taps that reach each contest window; each path continues the one before it.
 */
import type { Visit } from '#test/tour/Visit';

const OVERVIEW = 'icon:LIMITED_TIME_RANK_ICON';

export default [
  { name: 'CampaignTimeRankView', steps: [OVERVIEW] },
  { name: 'CampaignTimeRankPrizeView', steps: [OVERVIEW, 'gBtnEnter'] },
  { name: 'CampaignTimeRankListView', steps: [OVERVIEW, 'gBtnEnter', 'gBtnRank'] },
] satisfies Visit[];
