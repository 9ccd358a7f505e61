import type { Draw } from '../../brush/canvas';
import type { Thing } from '../../city/kit/iso';

/**
 * A building of the city in a painting. The middle of its ground lies at the picture's foot, and a picture 100 wide
 * shows it in its own size.
 */
export const onGround =
  (building: Thing): Draw =>
  (g, w, h) => {
    g.translate(w / 2, h);
    g.scale(w / 100, h / 100);
    building(g);
  };
