import type { Draw } from './canvas';

/** The drawing mirrored from left to right. */
export const flipped =
  (draw: Draw): Draw =>
  (g, w, h) => {
    g.translate(w, 0);
    g.scale(-1, 1);
    draw(g, w, h);
  };
