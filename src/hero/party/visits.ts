/*
 * Lists routes for a tour of the tavern's screens: each starts at the building and goes on by
 * buttons, points and waits.
 */
import type { Visit } from '#test/tour/Visit';

const TAVERN = 'building:HEROPUB';

export default [
  { name: 'HeroPartyTab', steps: [TAVERN] },
  { name: 'HeroPartyPreView', steps: [TAVERN, 'gBtnPreView_1'] },
  { name: 'CampCallTabView', steps: [TAVERN, '阵营招募', 'gBtnNext', { wait: 600 }] },
  {
    name: 'HeroPartyResultPanel',
    start: 'late',
    steps: [TAVERN, 'gBtnApply_2', { wait: 1500 }, '320,500', { wait: 1200 }],
  },
  { name: 'the first summon', start: 'new', steps: [TAVERN, 'gBtnApply_1', { wait: 1500 }, '320,500', { wait: 1200 }] },
] satisfies Visit[];
