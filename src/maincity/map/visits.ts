/*
 * Describes tour visits as data: two act on the city, and two have no steps and differ in their
 * start.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'city', steps: [{ drag: ['320,500', '120,700'] }] },
  { name: 'menu of a building', steps: ['building:MAINCITY', 'gBtnDetail'] },
  { name: 'first day', start: 'new', steps: [] },
  { name: 'late city', start: 'late', steps: [] },
] satisfies Visit[];
