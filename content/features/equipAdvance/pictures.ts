/*
 * Supplies the glow and the arrow for advancing a piece, with the glow borrowed from the smithy's
 * light.
 */
import type { Draw } from '../../brush/canvas';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import * as sign from '../../pictures/pictograms';
import { light } from '../equip/pictures';

const advanceLight: Draw = (g, w, h) => {
  // The light is a circle of diameter h, so the stretch by w / h, here 284 / 105, widens it into
  // an oval that fills the frame.
  g.scale(w / h, 1);
  light(g, h / 2, h / 2, h / 2, '#e8902c', 0.55);
};

export default {
  frames: {
    equip: {
      advance_light: [284, 105, advanceLight],
      advance_arrow: [80, 56, hundred(sign.shape('gold', 'M-12 36h62V10l60 40l-60 40V64h-62z'))],
    },
  },
} satisfies Pictures;
