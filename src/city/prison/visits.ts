/*
 * Lists the tours that bring up the prison's windows in their various states. Each visit may set a
 * start and gm commands, then walks through taps and waits.
 */
import type { Step, Visit } from '#test/tour/Visit';

const PRISON = 'building:PRISON';
/**
 * Shared by two visits: the first stops at the catch panel, the second taps on to the tip behind
 * it.
 */
const CAUGHT: Step[] = [{ until: '招降成功率' }, { wait: 600 }, 'gBtnKill', '确定', { wait: 600 }];
const captive = ['add captive 4009'];

export default [
  { name: 'PrisonPanel', steps: [PRISON] },
  { name: 'empty', start: 'new', gm: ['set level 9'], steps: ['领取奖励', PRISON] },
  { name: 'a blow', start: 'late', gm: ['question prisoner 1 100'], steps: [PRISON, '320,480', { wait: 1300 }] },
  { name: 'broken', gm: ['question prisoner 2 0'], steps: [PRISON] },
  { name: 'RulesPanel', steps: [PRISON, 'gBtnRules'] },
  { name: 'PrisonCatchSuccessPanel', gm: captive, steps: CAUGHT },
  {
    name: 'PrisonLovePanel',
    gm: ['question prisoner 2 0'],
    steps: [PRISON, '示爱', { wait: 2500 }, '320,900', { wait: 2500 }, '320,900', { wait: 800 }],
  },
  { name: 'ReputationNotEnoughTipsView', gm: [...captive, 'add gold 1'], steps: [...CAUGHT, '320,600'] },
] satisfies Visit[];
