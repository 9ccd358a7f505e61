/*
 * Paints the banner of the target panel, with its flag and gate on the right, clear of the dark
 * side.
 */
import type { Pictures } from '../../features';
import { banner, gate } from '../../pictures/pictograms';
import { DUSK, thing, vista } from '../sweep/vista';

export default {
  frames: {
    taskTargetPanel: {
      banner: vista(552, 138, DUSK, 'targets', [
        [thing(banner('克')), 380, 122, 84],
        [thing(gate), 472, 134, 120],
      ]),
    },
  },
} satisfies Pictures;
