/*
 * Paints the gift boxes of the five packs and the grounds, rays and rules of the welfare window.
 * The boxes share one design and differ in paint and emblem. The grounds are laid first and lit by
 * a glow on the left, where it fades out before the far side.
 */
import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT } from '../../brush/colours';
import { clear, cloud, glow, inkPaper, lacquer, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import * as things from '../../pictures/items/things';
import * as signs from '../../pictures/pictograms';
import { rays } from '../events/banners';
import { thing } from '../sweep/vista';

const FAINT_GOLD = clear(GOLD_LIGHT, 0.45);

/**
 * The emblem follows the gift in the list so that it lies on top. It is smaller, 0.56 against
 * 0.86, and set off towards the opposite corner.
 */
const box = (paint: signs.Paint, emblem: signs.Pictogram): Made => [
  180,
  180,
  thing(signs.all(signs.put(signs.gift(paint), -5, 0.86, -6, -6), signs.put(emblem, 8, 0.56, 22, 22))),
];

export default {
  frames: {
    welfarePack: {
      welfarePack_1: box('red', signs.ingots),
      welfarePack_2: box('jade', things.cart(things.heap(things.coin('粮')))),
      welfarePack_3: box('blue', signs.swords),
      welfarePack_4: box('purple', things.placard('贤')),
      welfarePack_5: box('orange', signs.crown),
    },
    dailyWelfare: {
      dailyWelfare_free: [
        608,
        146,
        (g, w, h) => {
          lacquer(g, w, h, { light: '#b83a24', base: '#7a1a14', dark: '#2c0a08' }, 16);
          // The glow is centred at x 84 and reaches 120, so it is gone by 204 although the fill
          // spans the strip.
          g.fillStyle = glow(g, 84, h / 2, 120, ['#ffd88066', '#ffd88000']);
          g.fillRect(8, 8, w - 16, h - 16);
          cloud(g, w - 60, 34, 26, FAINT_GOLD);
        },
      ],
      dailyWelfare_rays: [
        592,
        130,
        (g, w, h) => {
          // The rays are asked for at 190, more than the frame's height of 130, so the clip has to
          // be set before they are drawn.
          g.beginPath();
          g.rect(0, 0, w, h);
          g.clip();
          rays(g, 76, h / 2, 190, GOLD_LIGHT);
        },
      ],
      dailyWelfare_strike: [
        12,
        3,
        (g, w, h) => {
          // A radius of half the height gives the bar round ends.
          rounded(g, 0, 0, w, h, h / 2);
          g.fillStyle = '#ff6a55';
          g.fill();
        },
      ],
    },
  },
  addresses: [
    [
      /activity\/welfareItemBg$/,
      () => [
        608,
        132,
        (g, w, h) => {
          // The picture can't have transparent corners, so it fills them.
          inkPaper(g, w, h, { corner: 0 });
          // The glow ends at 60 + 90 = 150, so a fill that stops at 164 cuts nothing off.
          g.fillStyle = glow(g, 60, h / 2, 90, ['#ffd88044', '#ffd88000']);
          g.fillRect(4, 4, 160, h - 8);
          g.fillStyle = '#fbeab822';
          // A faint rule, 18 short of the top and bottom, parts off the right of the strip.
          g.fillRect(456, 18, 1.5, h - 36);
        },
      ],
    ],
  ],
} satisfies Pictures;
