/*
 * Leads the test tour to the warning panel, and from there on to the truce and the help.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['rival attack'];

export default [
  { name: 'MapWarningPanel', gm, steps: ['gBtnMapWarning'] },
  { name: 'a truce from a warning', gm, steps: ['gBtnMapWarning', '免战'] },
  { name: 'help from a warning', gm, steps: ['gBtnMapWarning', '求援'] },
] satisfies Visit[];
