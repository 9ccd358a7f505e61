/*
 * Lists three stops of a tour; each enters the map and waits before going on.
 */
import type { Visit } from '#test/tour/Visit';

const ENTER = ['gBtnWarMap', { wait: 2500 }];

export default [
  { name: 'world map', steps: ENTER },
  { name: 'dragged', steps: [...ENTER, { drag: ['420,700', '220,500'] }, { wait: 1500 }] },
  { name: 'MovePointPanel', steps: [...ENTER, 'gBtnGo'] },
] satisfies Visit[];
