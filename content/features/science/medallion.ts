/*
 * Builds the painter of a round medal: a disc glowing in the given tone, a golden rim, and the
 * emblem on top.
 */
import type { Draw } from '../../brush/canvas';
import type { Tone } from '../../brush/colours';
import { disc, glow, goldRim } from '../../brush/shapes';
import { hundred } from '../../pictures/goods';
import * as icon from '../../pictures/pictograms';

export const medallion =
  (emblem: icon.Pictogram, { light, base, dark }: Tone): Draw =>
  (g, w, h) => {
    // At 128 the radius is 60 and the rim about 5.8 wide, so it ends near 63, inside the
    // half-width of 64.
    disc(g, w / 2, h / 2, w / 2 - 4);
    g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.6, [light, base, dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = w / 22;
    g.stroke();
    hundred(icon.put(emblem, 0, 0.64))(g, w, h);
  };
