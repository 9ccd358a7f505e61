/*
 * Paints a starry night and the lamps, lit and unlit, that go with it. The night is built from
 * back to front: sky, stars, clouds, hills, a dark foot and a border. Both lamps draw the same
 * picture in the same place, one over a glow and the other through `grey`, so a lamp does not jump
 * when it is switched.
 */
import { type Draw, dice } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, hills } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { lamp } from '../../pictures/items/things';
import { arrow } from '../../pictures/marks';
import { grey } from '../hero/people/views';
import { thing } from '../sweep/vista';

const night: Draw = (g, w, h) => {
  const lot = dice('seven stars');
  g.fillStyle = fade(g, h, ['#070b26', '#14245a', '#2c4c86', '#16284e']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = glow(g, w * 0.5, h * 0.35, w * 0.6, ['#7aa0e855', '#7aa0e800']);
  g.fillRect(0, 0, w, h);
  // The stars keep to the upper 70 percent and are painted before the clouds and the hills, which
  // therefore cover them.
  for (let star = 0; star < 130; star++) {
    g.fillStyle = clear('#ffffff', 0.25 + lot() * 0.65);
    disc(g, lot() * w, lot() * h * 0.7, 0.5 + lot() * 1.5);
    g.fill();
  }
  for (const [x, y, size] of [
    [30, 60, 30],
    [430, 250, 38],
    [110, 330, 34],
  ] as const)
    cloud(g, x, y, size, clear('#bcd0ff', 0.16));
  hills(g, w, h * 0.86, h * 0.16, '#12204a', 'stars far', 7);
  hills(g, w, h * 0.95, h * 0.14, '#0a1230', 'stars near', 5);
  // Darkens from 66 percent of the height down to the bottom. The first colour is clear, so
  // filling the whole picture leaves the part above as it was.
  g.fillStyle = fade(g, h * 0.34, ['#0a123000', '#0a1230e0', '#0a1230'], 'y', h * 0.66);
  g.fillRect(0, 0, w, h);
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.strokeRect(1, 1, w - 2, h - 2);
};

const lit: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h * 0.4, w / 2, ['#fff2b0ee', '#ffb84a88', '#ffb84a00']);
  g.fillRect(0, 0, w, h);
  // Leaves 14 free on either side, 12 above and 16 below, so a lamp in a picture of 92 is 64 wide
  // and high.
  g.translate(14, 12);
  thing(lamp)(g, w - 28, h - 28);
};

const unlit: Draw = (g, w, h) => {
  g.translate(14, 12);
  grey(thing(lamp))(g, w - 28, h - 28);
};

export default {
  frames: {
    sevenStar: {
      lamp_off: [92, 92, unlit],
      lamp_on: [92, 92, lit],
      arrow: [40, 44, arrow(TONES.red, 'down')],
    },
  },
  addresses: [[/activity\/sevenStarsPage$/, () => [620, 622, night]]],
} satisfies Pictures;
