/*
 * Describes how a tour reaches each window of the collection: all visits begin with the steps in
 * OPEN, and most add a tap or two.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = ['icon:HERO_FORMATION', { wait: 600 }] as const;

export default [
  { name: 'HeroFormationGroupView', steps: OPEN },
  { name: 'no bonus yet', steps: [...OPEN, 'gBtnAttr'] },
  { name: 'HeroFormationPanel', start: 'late', steps: [...OPEN, '480,420'] },
  { name: 'HeroFormationProertyTips', start: 'late', steps: [...OPEN, 'gBtnAttr'] },
  { name: 'HeroFormationAchievePanel', start: 'late', steps: [...OPEN, 'gBtnAchieve', { wait: 900 }] },
] satisfies Visit[];
