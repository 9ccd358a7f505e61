/*
 * Describes how the tour reaches each view of a fight's result: commands set up the situation, and
 * steps lead to the view. Most visits skip the fight; the one for FightDataView lets it play,
 * because that list fills only during playback.
 */
import type { Visit } from '#test/tour/Visit';

const TO_THE_END = [{ until: '跳过' }, '跳过', { until: '统计' }] as const;

export default [
  {
    name: 'FightResultWinView',
    gm: ['pass cities 1'],
    steps: ['gBtnRegion > gBtnAttack > gBtnAttack', ...TO_THE_END, { wait: 1200 }],
  },
  { name: 'ComFightSuccessView', gm: ['fight quick'], steps: TO_THE_END },
  { name: 'FightResultFailView', gm: ['fight lost'], steps: TO_THE_END },
  { name: 'FightPlayBackWinView', gm: ['fight replay'], steps: TO_THE_END },
  { name: 'FightStatisticsPanel', gm: ['fight rich'], steps: [...TO_THE_END, '统计'] },
  { name: 'FightDataView', gm: ['fight rich 2'], steps: [{ until: '伤害排行', within: 20000 }, { wait: 6000 }] },
] satisfies Visit[];
