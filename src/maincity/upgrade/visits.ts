/*
 * Names three upgrade visits as step sequences that begin at a building's gBtnLevelUp, two ending
 * with an expected text.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'BuildDetailsView', steps: ['building:STORE > gBtnLevelUp', { until: '仓库' }] },
  { name: 'ProduceUpLevelPanel', steps: ['building:PRODUCE_FOOD > gBtnLevelUp'] },
  { name: 'finish for gold', steps: ['building:MAINCITY > gBtnLevelUp', 'gBtnComplete', { until: '确定' }] },
] satisfies Visit[];
