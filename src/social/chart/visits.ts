/*
 * Lists the tours through the rankings, each with the steps that lead there.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ChartView', start: 'late', steps: ['icon:RANK_ICON'] },
  { name: 'the own nation', start: 'late', steps: ['icon:RANK_ICON', '主城', '本国'] },
  { name: 'the arena', steps: ['building:ARENA > cell:1 > gBtnRank'] },
] satisfies Visit[];
