/*
 * Paints three pieces for the warMap frames: a dark button with a small banner, a red knob with a
 * cross and a plain red strip.
 */
import type { Draw } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cross, knob } from '../../pictures/buttons';
import { banner } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

const { red, ink } = TONES;

const landButton: Draw = (g, w, h) => {
  lacquer(g, w, h, ink);
  // Painted after the lacquer, which would cover it. Centred on 24 with a size of 30, it ends at
  // 39 and leaves the rest of the button free.
  thingAt(g, banner(''), 24, h / 2, 30);
};

export default {
  frames: {
    warMap: {
      warMap_landBtn: [120, 50, landButton],
      warMap_delete: [38, 38, knob(red, cross)],
      wraMap_landItemSelect: [112, 36, (g, w, h) => lacquer(g, w, h, red, 5)],
    },
  },
} satisfies Pictures;
