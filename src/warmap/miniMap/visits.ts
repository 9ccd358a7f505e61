/*
 * Gives the tour its paths to the minimap's three views; the longer paths extend the one into the
 * map.
 */
import type { Visit } from '#test/tour/Visit';

const ENTER = ['gBtnWarMap', { wait: 2500 }];
const ENLARGE = [...ENTER, 'gBtnScale', { wait: 1000 }];

export default [
  { name: 'MiniMapSmallView', steps: ENTER },
  { name: 'MiniMapFullView', steps: [...ENLARGE, '250,600'] },
  { name: 'MiniMapWorldView', steps: [...ENLARGE, 'gBtnWorldMap'] },
] satisfies Visit[];
