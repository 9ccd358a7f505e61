/*
 * Paints the casket, the tray and the mark of a chosen item. The first two lay a ground and then a
 * glow that fades out over it, while the mark is a glow alone.
 */
import { GOLD_LIGHT } from '../../brush/colours';
import { clear, fret, glow, inkPaper, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';

export default {
  frames: {
    customPack: {
      customPack_casket: [
        536,
        190,
        (g, w, h) => {
          lacquer(g, w, h, { light: '#b83a24', base: '#7a1a14', dark: '#2c0a08' }, 16);
          // Both colours are one yellow with a falling alpha, so the glow ends without an edge.
          // The fill stays 8 inside, clear of the rim.
          g.fillStyle = glow(g, w / 2, h * 0.62, 250, ['#ffd88066', '#ffd88000']);
          g.fillRect(8, 8, w - 16, h - 16);
          // The right fret starts at 434 and is 80 wide, which leaves 22 on either side.
          for (const x of [22, w - 102]) fret(g, x, 22, 80, 10, clear(GOLD_LIGHT, 0.5));
        },
      ],
      customPack_tray: [
        372,
        98,
        (g, w, h) => {
          inkPaper(g, w, h, { corner: 10, lit: true });
          g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#c8402866', '#c8402800']);
          g.fillRect(3, 3, w - 6, h - 6);
        },
      ],
      customPack_chosen: [
        136,
        136,
        (g, w) => {
          g.fillStyle = glow(g, w / 2, w / 2, w / 2, ['#fff6c8', '#ffe48aee', '#ffd45a00']);
          g.fillRect(0, 0, w, w);
        },
      ],
    },
  },
} satisfies Pictures;
