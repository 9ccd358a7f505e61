/*
 * Lists the steps that lead the test tour from the main screen to each talent window.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'gGroupPortrait > gBtn_tf';

export default [
  { name: 'TalentPanel', start: 'late', steps: [OPEN, 'gSwitch_1', '劝课农桑', 'gBtnMax', { wait: 2500 }] },
  { name: 'TalentProgressPanel', steps: [OPEN, '厉兵秣马', { wait: 200 }] },
] satisfies Visit[];
