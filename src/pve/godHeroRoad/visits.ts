/*
 * Lists the taps that lead the tour from a late start to the road's windows, the team choice and
 * the second chapter. Steps name a member or a visible text.
 */
import type { Visit } from '#test/tour/Visit';

const ROAD = 'gBtnGameHall > 神将之路';
const start = 'late';

/**
 * Most visits just tap. The last one resets the road and plays a real fight, so it waits for texts
 * to appear before it goes on.
 */
export default [
  { name: 'GodHeroRoadMainPanel', start, steps: [ROAD] },
  { name: 'GodHeroRoadBattlePanel', start, steps: [ROAD, 'gBtnFight'] },
  { name: 'the team', start, steps: [ROAD, 'gBtnFight', 'gBtnEmbattle'] },
  { name: 'GodHeroRoadConditionPanel', start, steps: [ROAD, 'gBtnSearch'] },
  { name: 'GodHeroRoadChapterAwardPanel', start, steps: [ROAD, 'gBtnSearch', 'gBtnBoxes'] },
  { name: 'GodHeroRoadStarAwardPanel', start, steps: [ROAD, '30'] },
  { name: 'GodHeroRoadDayAwardPanel', start, steps: [ROAD, 'gBtnAward'] },
  { name: 'GodHeroRoadRankPanel', start, steps: [ROAD, 'gBtnRank'] },
  { name: 'the second chapter', start, gm: ['set road 19'], steps: [ROAD] },
  {
    name: 'FightGodHeroRoadResultView',
    start,
    gm: ['set road 0'],
    steps: [
      ROAD,
      'gBtnFight',
      'gBtnEmbattle',
      'gBtnOneKey',
      'gBtnBattle',
      { until: '跳过' },
      '跳过',
      { until: '战斗胜利', within: 60000 },
      { wait: 2000 },
    ],
  },
] satisfies Visit[];
