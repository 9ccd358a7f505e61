/*
 * Leads the test tour to the truce panel by way of the warnings, for which an attack has to be
 * staged first.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MapTruceTokenPanel', gm: ['rival attack'], steps: ['gBtnMapWarning', 'gBtnTruce'] },
] satisfies Visit[];
