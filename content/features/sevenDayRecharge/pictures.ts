/*
 * Paints one picture of a treasure: a lacquer panel with rays, a glow and clouds, then a dark veil
 * over its lower part, and last the chest and the ingots on top.
 */
import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT } from '../../brush/colours';
import { clear, cloud, fade, glow, lacquer, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { ingot, ingots } from '../../pictures/pictograms';
import { rays } from '../events/banners';
import { thing } from '../sweep/vista';

const FAINT_GOLD = clear(GOLD_LIGHT, 0.4);

/** Above is what catches the eye; the awards stand on the dark below. */
const treasury: Made = [
  608,
  470,
  (g, w, h) => {
    lacquer(g, w, h, { light: '#b83a24', base: '#6a1a14', dark: '#1c0c0a' }, 16);
    g.save();
    notched(g, 8, 8, w - 16, h - 16, 14);
    g.clip();
    rays(g, w / 2, 140, 300, '#ffc860');
    g.fillStyle = glow(g, w / 2, 140, 190, ['#fff4c8ee', '#ffc86077', '#ffc86000']);
    g.fillRect(0, 0, w, h);
    for (const [x, y, size] of [
      [90, 120, 34],
      [w - 90, 96, 38],
    ])
      cloud(g, x, y, size, FAINT_GOLD);
    // The veil begins at 160 and reaches its full darkness at 290; below that the last colour goes
    // on. The rectangle runs past the bottom edge, but the clip cuts it off.
    g.fillStyle = fade(g, 130, ['#1c0c0a00', '#1c0c0ae6'], 'y', 160);
    g.fillRect(0, 160, w, h);
    g.restore();
    // Comes after the veil, so that the lower ingots stay bright. The order is from back to front:
    // the chest covers parts of the heaps, and the single ingots lie before it. At 212 with a
    // width of 184 the chest is centred on 304.
    for (const [draw, x, y, size] of [
      [thing(ingots), 142, 122, 96],
      [thing(ingots), 370, 122, 96],
      [thing(coffer('red')), 212, 46, 184],
      [thing(ingot), 190, 168, 56],
      [thing(ingot), 362, 168, 56],
    ] as const) {
      g.save();
      g.translate(x, y);
      draw(g, size, size);
      g.restore();
    }
  },
];

export default { frames: { sevenDayRecharge: { treasury } } } satisfies Pictures;
