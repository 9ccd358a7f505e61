/*
 * Lists the visits that reach both hero presentations by tapping through the tavern.
 */
import type { Visit } from '#test/tour/Visit';

const TAVERN = 'building:HEROPUB';

export default [
  { name: 'HeroNewTipsPanel', start: 'late', steps: [TAVERN, 'gBtnApply_2', { wait: 1500 }] },
  { name: 'HeroNewTipsPanel_2', start: 'new', steps: [TAVERN, 'gBtnApply_1', { wait: 1500 }] },
] satisfies Visit[];
