/*
 * Tells the test tour how to reach the window for choosing an army.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'ZhengbaMyArmyPanel',
    start: 'late',
    gm: ['join contest', 'contest call'],
    steps: ['争鼎', { wait: 3000 }, '40,570', '成都'],
  },
] satisfies Visit[];
