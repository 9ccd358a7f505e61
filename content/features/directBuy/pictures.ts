/*
 * Paints the direct purchase page: six gift icons, the mark of the chosen one and the stall behind
 * them. Each icon joins a coffer in its own colour with an emblem of its load, through the shared
 * gift helper, while the mark and the stall are painted directly on the canvas.
 */
import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT } from '../../brush/colours';
import { clear, fret, glow, lacquer, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import * as things from '../../pictures/items/things';
import * as signs from '../../pictures/pictograms';
import { rays } from '../events/banners';
import { thing } from '../sweep/vista';

const FAINT_GOLD = clear(GOLD_LIGHT, 0.45);

/** A coffer that is full of something. */
const gift = (paint: signs.Paint, load: signs.Pictogram): Made => [
  190,
  190,
  thing(signs.all(signs.put(things.coffer(paint), -4, 0.84, -6, 10), signs.put(load, 6, 0.62, 14, -12))),
];

export default {
  frames: {
    directBuy: {
      giftIcon_1: gift('jade', things.cart(things.heap(things.coin('粮')))),
      giftIcon_2: gift('blue', things.order('军', 'blue')),
      giftIcon_3: gift('purple', signs.book('兵')),
      giftIcon_4: gift('orange', things.heap(things.crystal('purple'))),
      giftIcon_5: gift('red', things.placard('贤')),
      giftIcon_6: gift('gold', signs.crown),
      directBuy_chosen: [
        96,
        118,
        (g, w, h) => {
          // The line is 3 wide and centred on its path, so an inset of 2 leaves it half a unit
          // inside the picture.
          rounded(g, 2, 2, w - 4, h - 4, 12);
          g.fillStyle = glow(g, w / 2, h / 2, h * 0.7, ['#ffd87099', '#c8402844']);
          g.fill();
          g.lineWidth = 3;
          g.strokeStyle = GOLD_LIGHT;
          g.stroke();
        },
      ],
      directBuy_stall: [
        608,
        304,
        (g, w, h) => {
          lacquer(g, w, h, { light: '#8c2c1c', base: '#5a1612', dark: '#1c0c0a' }, 16);
          // The rays reach 170 from a middle only 112 from the left edge, so the clip stops them
          // at the 8 wide margin. Restoring frees the panel and the fret from it.
          g.save();
          g.beginPath();
          g.rect(8, 8, w - 16, h - 16);
          g.clip();
          rays(g, 112, 150, 170, GOLD_LIGHT);
          g.restore();
          // The panel starts at 222 and ends 12 before the right edge, which leaves the left part
          // to the rays.
          rounded(g, 222, 12, w - 234, h - 24, 10);
          g.fillStyle = '#140c0a99';
          g.fill();
          // From 24 and 176 wide, the fret has its middle at 112, right below the middle of the
          // rays.
          fret(g, 24, h - 26, 176, 10, FAINT_GOLD);
        },
      ],
    },
  },
} satisfies Pictures;
