import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SeasonFirstRechargeView', steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2305'] },
  { name: 'SeasonReturnView', steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2306'] },
  { name: 'SeasonPreferenceView', steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2307'] },
  { name: 'SeasonSuperRichView', steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2308'] },
  {
    name: 'SeasonSuperRichGetAwardView',
    steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2308', '@OPEN_SEASON_SUPER_RICH_RANK_GET_REWARD_VIEW=3'],
  },
  { name: 'SeasonSuperRichRankAwardPanel', steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2308', 'gBtnAwards'] },
  { name: 'SeasonLoginView', steps: ['@OPEN_SEASON_ACTIVITY_PANEL=2309'] },
] satisfies Visit[];
