import type { Draw } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { fade } from '../../brush/shapes';
import type { Pictures } from '../../features';

/** Darkens the end of any painting, so that the buttons there can be read. */
const dusk: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h * 0.6, ['#14100d00', '#14100de8']);
  g.fillRect(0, 0, w, h);
};

/** The frame around a painting that has no edges of its own. */
const rim: Draw = (g, w, h) => {
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.strokeRect(1, 1, w - 2, h - 2);
};

export default { frames: { pve: { dusk: [16, 160, dusk], rim: [16, 16, rim] } } } satisfies Pictures;
