/*
 * Lists two tour visits to the altar's window, one with prices instead of free offerings.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'AltarPanel', steps: ['building:ALTAR > gBtnEnter'] },
  { name: 'with prices', start: 'late', gm: ['set freeOfferings 0'], steps: ['building:ALTAR > gBtnEnter', '木材'] },
] satisfies Visit[];
