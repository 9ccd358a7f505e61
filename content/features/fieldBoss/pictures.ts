/*
 * Describes three wide strips through the same scenery helper, each with its size, its tone, a
 * name of its own and the things to set in it; the muster strip's list is empty.
 */
import type { Pictures } from '../../features';
import { coffer, order } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

export default {
  frames: {
    fieldBoss: {
      fieldBoss_muster: vista(546, 160, NIGHT, 'muster', []),
      fieldBoss_spoils: vista(564, 170, DUSK, 'spoils', [
        [thing(order('讨')), 372, 156, 84],
        [thing(coffer('gold')), 468, 160, 130],
      ]),
      fieldBoss_drums: vista(564, 170, NIGHT, 'drums', [
        [thing(icon.banner('阵')), 388, 156, 110],
        [thing(icon.drum), 480, 160, 120],
      ]),
    },
  },
} satisfies Pictures;
