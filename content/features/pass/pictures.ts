/*
 * Draws the parts of a pass's ladder: stones for its levels, the groove and filling of a bar, the
 * ground of the paid rewards, a seal and three plaques. The plain and the reached stone share one
 * size and one shape, so one can take the other's place.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import { clear, fade, glow, goldRim, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { seal } from '../../pictures/marks';
import { plaque } from './paintings';

/** A polished stone in a rim of metal. */
const stone =
  ({ light, base, dark }: Tone, isLit: boolean): Draw =>
  (g, w, h) => {
    // The glow goes down first, so that the stone covers its middle and it shows only around the
    // rim.
    if (isLit) {
      g.fillStyle = glow(g, w / 2, h / 2, w / 2, [clear(GOLD_LIGHT, 0.9), clear(GOLD, 0)]);
      g.fillRect(0, 0, w, h);
    }
    notched(g, 6, 9, w - 12, h - 18, 9);
    // The gradient starts at 9 and is h - 18 long, like the outline: in a height of 60 it runs
    // from 9 to 51.
    g.fillStyle = fade(g, h - 18, [light, base, dark], 'y', 9);
    g.fill();
    // Both strokes follow the same path. The dark one is 6 wide and the rim 3, so 1.5 of dark
    // remains on either side.
    g.strokeStyle = '#14100d';
    g.lineWidth = 6;
    g.stroke();
    g.strokeStyle = isLit ? goldRim(g, h) : '#8a7a60';
    g.lineWidth = 3;
    g.stroke();
    notched(g, 12, 13, w - 24, 12, 5);
    g.fillStyle = '#ffffff2a';
    g.fill();
  };

/** A piece of a vertical bar. It has no ends, since the next piece joins it. */
const piece = (w: number, colours: readonly string[]): Made => [
  w,
  142,
  (g, w, h) => {
    // The colours change only across the bar, so pieces set one above another meet without a seam.
    g.fillStyle = fade(g, w, colours, 'x');
    g.fillRect(0, 0, w, h);
  },
];

/** The background of the rewards that have to be paid for. */
const senior: Draw = (g, w, h) => {
  notched(g, 1, 1, w - 2, h - 2, 6);
  g.fillStyle = fade(g, h, [clear(GOLD, 0.34), clear(GOLD_DARK, 0.16), clear(GOLD, 0.26)]);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.7);
  g.lineWidth = 1.5;
  g.stroke();
};

export default {
  frames: {
    pass: {
      pass_stone: [84, 60, stone({ light: '#6a6058', base: '#3a332d', dark: '#1e1915' }, false)],
      pass_stone_reached: [84, 60, stone(TONES.red, true)],
      pass_groove: piece(24, [GOLD_DARK, '#0e0a08', '#1c1612', '#0e0a08', GOLD_DARK]),
      pass_filling: piece(16, ['#a8701c', '#fff0b0', '#e8b04a', '#9a5f14']),
      pass_senior: [222, 124, senior],
      pass_advanced: [140, 76, seal('已进阶', '#ffd75e')],
      pass_plaque_hero: plaque('将'),
      pass_plaque_season: plaque('季'),
      pass_plaque_warriors: plaque('勇'),
    },
  },
} satisfies Pictures;
