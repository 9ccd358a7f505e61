/*
 * Paints the fund window's plaque, claim frame and bought seal. Each painter lays its ground first
 * and then moves the origin for what goes on top.
 */
import { GOLD_LIGHT, TONES } from '../../brush/colours';
import { glow, lacquer, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { seal } from '../../pictures/marks';
import { ingots } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';

export default {
  frames: {
    funds: {
      funds_plaque: [
        608,
        100,
        (g, w, h) => {
          // Red moved one step darker: its base serves as the light tone.
          lacquer(g, w, h, { light: TONES.red.base, base: TONES.red.dark, dark: TONES.ink.dark }, 12);
          // The glow ends fully transparent, so filling the whole plaque leaves no edge.
          g.fillStyle = glow(g, 56, h / 2, 46, ['#fff0c099', '#fff0c000']);
          g.fillRect(6, 6, w - 12, h - 12);
          g.translate(18, 12);
          thing(ingots)(g, 76, 76);
        },
      ],
      // As large as the cell, so that a tap anywhere on the award claims it.
      funds_claim: [
        112,
        112,
        (g, w, h) => {
          rounded(g, 9, 9, w - 18, h - 18, 8);
          g.strokeStyle = GOLD_LIGHT;
          g.lineWidth = 5;
          g.stroke();
          // Centres the tag of 76 in the width of 112.
          g.translate(18, 0);
          lacquer(g, 76, 28, TONES.red, 6);
          write(g, '可领取', 38, 14, 20, { font: 'Song', edge: '#20120a' });
        },
      ],
      funds_bought: [140, 80, seal('已购买', '#8fe07a')],
    },
  },
} satisfies Pictures;
