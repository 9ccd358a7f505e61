import type { Draw } from '../../brush/canvas';
import type { Thing } from '../../city/kit/iso';

/** A building of the city in a painting: the middle of its ground lies at the foot, and a size of 100 is its own. */
export const onGround =
  (building: Thing): Draw =>
  (g, w, h) => {
    g.translate(w / 2, h);
    g.scale(w / 100, h / 100);
    building(g);
  };
