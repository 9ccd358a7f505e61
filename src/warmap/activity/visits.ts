/*
 * Lists two tour visits with the same start and `gm`, which differ in their steps.
 */
import type { Visit } from '#test/tour/Visit';

const gm = ['war activity 3'];

export default [
  { name: 'WarAcitvityIconBar', start: 'late', gm, steps: [{ wait: 600 }] },
  { name: 'the bar over the map', start: 'late', gm, steps: ['gBtnWarMap', { wait: 3000 }] },
] satisfies Visit[];
