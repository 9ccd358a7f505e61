/*
 * Describes the ways by which the test tour reaches the war's windows. Steps name a button, a text
 * on the screen or a position, and pauses give the scenes time to appear.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

const OPEN = 'icon:COUNTRYWAR';
const late = { start: 'late' } as const;
/**
 * The commands are in order: a city is won before the enemy makes war.
 */
const attacked = { start: 'late', gm: ['win city', 'enemy nation war', 'ally rally'] } as const;

export default [
  { name: 'CountryWarPanel', ...late, steps: [OPEN] },
  { name: 'the ranking', ...late, steps: [OPEN, '州城', '伤害排行', { wait: 500 }] },
  {
    name: 'CountryWarFirstRankPanel',
    ...late,
    steps: ['gBtnCountryLevy > (245,105) > gBtnRank', { wait: 500 }],
  },
  { name: 'CountryWarTipsView', ...late, steps: ['gBtnRegion', { wait: 2500 }, 'gBtnCountryIcon'] },
  { name: 'the preview in the campaign', ...late, steps: ['gBtnRegion', { wait: 2500 }] },
  { name: 'the wars', ...attacked, steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnCountryWar', { until: '战事剩余' }] },
  { name: 'MapCountryWarPanel', ...attacked, steps: [...toTile(125, 155), '参战', { until: '出兵防守' }] },
] satisfies Visit[];
