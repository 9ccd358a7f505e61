/*
 * Lists two tour visits to the affairs' window, one with nothing waiting.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'AffairPanel', steps: ['building:MAINCITY > gBtnOther'] },
  { name: 'none waits', gm: ['set affairs 0'], steps: ['building:MAINCITY > gBtnOther'] },
] satisfies Visit[];
