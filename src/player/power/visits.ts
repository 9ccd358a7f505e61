/*
 * Lists two visits for the tour, each a name with its steps.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'FightingPowerPanel', steps: ['gGroupFight'] },
  {
    name: 'a rise of power',
    steps: ['gGroupPortrait > gBtn_tf', '厉兵秣马', 'gBtnOnce', { wait: 300 }],
  },
] satisfies Visit[];
