/*
 * Names one visit and the taps that lead to it, in order.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'QueueSpeedItemBatchUseView',
    steps: ['building:MAINCITY > gBtnLevelUp', 'gBtnStudy', 'building:MAINCITY > gBtnLevelUp', 'gBtnBatch'],
  },
] satisfies Visit[];
