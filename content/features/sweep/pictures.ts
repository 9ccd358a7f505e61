/*
 * Paints the pictures of the city sweep: two wide scenes by `vista` and two signs on their own.
 */
import type { Pictures } from '../../features';
import { all, banner, drum, put, swords, tally } from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';
import { DUSK, NIGHT, thing, vista } from './vista';

const colours = banner('征');

/**
 * The camp's foot, at 188, lies below the picture's height of 172, so its lowest 16 fall outside.
 * Among the banners, the drum comes last and stands in front.
 */
export default {
  frames: {
    citySweep: {
      citySweep_road: vista(552, 172, DUSK, 'sweep', [
        [house(HOUSES.gate), 445, 150, 160],
        [thing(swords), 262, 118, 84],
      ]),
      citySweep_camp: vista(552, 172, NIGHT, 'camp', [[house(HOUSES.camp), 440, 188, 210]]),
      citySweep_power: [96, 96, thing(tally('令'))],
      citySweep_banners: [
        240,
        200,
        thing(all(put(colours, -16, 0.7, -22, -8), put(colours, 12, 0.7, 28, -10), put(drum, 0, 0.6, 0, 18))),
      ],
    },
  },
} satisfies Pictures;
