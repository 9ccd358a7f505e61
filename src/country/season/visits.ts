/*
 * Lists the tour's visits to the season's windows, each with the steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

const SEASON = 'icon:MERGE_SEASON_1';
/**
 * The season's icon is put before the given steps, so 'a buff' has three: icon, calendar button,
 * point.
 */
const merged = (name: string, ...steps: string[]): Visit => ({
  name,
  start: 'late',
  gm: ['merge server'],
  steps: [SEASON, ...steps],
});

export default [
  merged('MergeSeasonPanel'),
  merged('MergeSeasonRankPanel', 'gBtnRank'),
  merged('MergeSeasonRankAwardPanel', 'gBtnAward'),
  merged('MergeSeasonShopPanel', 'gBtnShop'),
  merged('MergeSeasonCalendarPanel', 'gBtnCalendar'),
  merged('a buff', 'gBtnCalendar', '190,190'),
  merged('a ranking', 'gBtnCalendar', '302,190'),
  merged('MergeSeasonCalendarRankAwardPanel', 'gBtnCalendar', '302,190', 'gBtnAward'),
] satisfies Visit[];
