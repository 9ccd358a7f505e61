/*
 * Tour stops for the boss play: its list, a boss's details and a sweep's result.
 */
import type { Visit } from '#test/tour/Visit';

const BOSSES = 'gBtnGameHall > 个人首领';

export default [
  { name: 'SelfBossView', steps: [BOSSES] },
  { name: 'a boss', steps: [BOSSES, 'gBtnChallenge'] },
  { name: 'a boss swept', start: 'late', steps: [BOSSES, 'gBtnSweep', { wait: 3000 }] },
] satisfies Visit[];
