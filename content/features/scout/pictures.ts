/*
 * Composes two signs, a watched gate and a rider's banner, and uses them for the scouting frame
 * and two mail titles.
 */
import type { Pictures } from '../../features';
import { horse } from '../../pictures/items/things';
import { all, banner, gate, line, oval, put, shape } from '../../pictures/pictograms';
import { rowTitle } from '../report/rowTitle';
import { thing } from '../sweep/vista';

const eye = all(
  shape('steel', 'M4 50Q50 4 96 50Q50 96 4 50z'),
  shape('red', oval(50, 50, 20)),
  line('M50 50h0.1', '#1a100c', 16),
);
const watched = all(put(gate, 0, 0.92, -4, 4), put(eye, 0, 0.56, 22, -26));
const riding = all(put(banner('探'), 0, 0.7, 18, -14), put(horse('wood'), 0, 0.82, -8, 8));

export default {
  frames: {
    scouting: {
      scouting_scout: [96, 96, thing(watched)],
    },
    warMap: {
      warMap_InvestigateResult_0: rowTitle(riding, '侦察敌城'),
      warMap_InvestigateResult_1: rowTitle(watched, '遭到侦察'),
    },
  },
} satisfies Pictures;
