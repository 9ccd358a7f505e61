/*
 * Lists the season's pages and windows for the test tour, with the steps that lead to each. Tabs
 * are found by their visible text, so a renamed tab has to be changed here too.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SeasonFirstRechargeView', steps: ['icon:SEASON_ACTIVITY > 赛季首充'] },
  { name: 'SeasonReturnView', steps: ['icon:SEASON_ACTIVITY > 赛季返利'] },
  { name: 'SeasonPreferenceView', steps: ['icon:SEASON_ACTIVITY > 特惠商店'] },
  { name: 'SeasonSuperRichView', steps: ['icon:SEASON_ACTIVITY > 豪富榜'] },
  {
    name: 'SeasonSuperRichGetAwardView',
    steps: ['icon:SEASON_ACTIVITY > 豪富榜', '320,531'],
  },
  { name: 'SeasonSuperRichRankAwardPanel', steps: ['icon:SEASON_ACTIVITY > 豪富榜', 'gBtnAwards'] },
  { name: 'SeasonLoginView', steps: ['icon:SEASON_ACTIVITY > 赛季登录'] },
] satisfies Visit[];
