import type { Visit } from '#test/tour/Visit';

const BOSSES = '@OPEN_SELF_BOSS_PANEL';

export default [
  { name: 'SelfBossView', steps: [BOSSES] },
  { name: 'a boss', steps: [BOSSES, 'gBtnChallenge'] },
  { name: 'a boss swept', start: 'late', steps: [BOSSES, 'gBtnSweep', { wait: 3000 }] },
] satisfies Visit[];
