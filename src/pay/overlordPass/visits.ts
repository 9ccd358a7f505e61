/*
 * Lists the steps by which the tour reaches each window of the pass, starting at its icon.
 */
import type { Visit } from '#test/tour/Visit';

const PASS = 'icon:OVERLORD';

export default [
  { name: 'OverlordPanel', steps: [PASS] },
  { name: 'OverlordLevelPanel', steps: [PASS, 'gBtnBox'] },
  { name: 'OverlordPayPanel', steps: [PASS, 'gBtnMore'] },
] satisfies Visit[];
