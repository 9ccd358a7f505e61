/*
 * Draws the glow behind a city's award and the banner over the pass awards, whose chest and ingots
 * are laid out on a shared vista.
 */
import type { Draw } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { glow, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { banner, ingots } from '../../pictures/pictograms';
import { DUSK, thing, vista } from '../sweep/vista';

const RAYS = 18;

/** Light behind an award. */
const glory: Draw = (g, w, h) => {
  g.translate(w / 2, h * 0.55);
  // Flattens the circle to an ellipse. At 552 by 270 the radius of 276 becomes 121.5 in height, so
  // the light ends exactly at the lower edge.
  g.scale(1, (0.9 * h) / w);
  g.fillStyle = glow(g, 0, 0, w / 2, ['#ffd88a77', '#c8402f22', '#c8402f00']);
  g.fillRect(-w / 2, -w / 2, w, w);
  for (let ray = 0; ray < RAYS; ray++) {
    polygon(g, [0, 0], [w / 2, -22], [w / 2, 22]);
    g.fill();
    g.rotate((2 * Math.PI) / RAYS);
  }
};

export default {
  frames: { cityAward: { cityAward_glory: [552, 270, glory] } },
  addresses: [
    [
      /map\/passBanner$/,
      () =>
        vista(552, 138, DUSK, 'awards', [
          [thing(banner('功')), 500, 112, 100],
          [chest(TONES.red, true), 420, 138, 122],
          [thing(ingots), 420, 78, 66],
          [thing(ingots), 342, 134, 56],
        ]),
    ],
  ],
} satisfies Pictures;
