/*
 * Leads the test tour through the world map to the handbook.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'OverlordManualPanel',
    start: 'late',
    steps: ['gBtnWarMap', { wait: 2500 }, 'gBtnManual'],
  },
] satisfies Visit[];
