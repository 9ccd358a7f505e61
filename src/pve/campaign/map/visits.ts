/*
 * Lists the stops of a tour through the campaign's map and windows, each with the server commands
 * that prepare it and the steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

const MAP = ['征战', { until: '下一城' }, { wait: 1500 }];
/**
 * Nine taken cities put the next one into the second region.
 */
const FAR = ['pass cities 9'];

export default [
  { name: 'CityMap', steps: MAP },
  { name: 'the second region', gm: FAR, steps: MAP },
  { name: 'the third region', gm: ['pass cities 13'], steps: MAP },
  { name: 'CityEnemyEmbattlePanel', gm: FAR, steps: [...MAP, 'gBtnAttack', { wait: 500 }] },
  { name: 'BattlePrePanel', gm: FAR, steps: [...MAP, 'gPreIcon'] },
  { name: 'CityBattleMapView', gm: FAR, steps: [...MAP, 'gBtnRegions'] },
] satisfies Visit[];
