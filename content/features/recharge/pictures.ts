/*
 * Draws the shop for gold: nine heaps for its offers, the card behind them, the stall's banner and
 * the sheet for payment by code. The heaps are pictograms put together from smaller ones, and
 * their place in HOARDS gives the number in newBox_1 to newBox_9.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { drawAt } from '../../brush/drawAt';
import { clear, cloud, glow, goldRim, inkPaper, lacquer, mirrored, notched } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cross, knob } from '../../pictures/buttons';
import { boat, cart, coffer, pouch } from '../../pictures/items/things';
import { badge, title } from '../../pictures/marks';
import { all, ingot, ingots, type Pictogram, put, shape } from '../../pictures/pictograms';
import { DUSK, thing } from '../sweep/vista';
import { Keeper, stall } from './stall';

/**
 * The top ingot comes first and the lowest row last, so each row overlaps the one above. In the
 * lowest row the middle one lies in front.
 */
const pile = all(
  put(ingot, 0, 0.46, 0, -24),
  ...[-16, 16].map((x) => put(ingot, x / 3, 0.46, x, -4)),
  ...[-29, 29, 0].map((x) => put(ingot, x / 4, 0.46, x, 18)),
);
/**
 * The pile is drawn before the bowl, which hides its lower part and makes the gold seem to lie
 * inside.
 */
const basin = all(
  put(pile, 0, 0.86, 0, -16),
  shape('bronze', 'M26 80h10l-4 14h-10zM64 80h10l4 14h-10z'),
  shape('red', 'M10 56h80c0 20-16 30-40 30s-40-10-40-30z'),
  shape('gold', 'M5 50h90v9h-90z'),
  put(ingot, 0, 0.24, 0, 21),
);
const flanked = (what: Pictogram) => all(what, put(ingots, 0, 0.42, -42, 26), put(ingots, 0, 0.42, 42, 26));

/** Heaps of gold, from a handful to a treasury. */
const HOARDS = [
  put(ingot, 0, 0.72),
  put(ingots, 0, 0.86),
  pile,
  pouch(ingot),
  flanked(pouch(ingot, 'purple')),
  flanked(coffer('red', ingot)),
  cart(pile),
  boat(pile),
  flanked(basin),
];

const hoard = (what: Pictogram): Made => [
  160,
  116,
  (g) => {
    // Centres the square of 112 in a frame of 160 by 116.
    g.translate(24, 2);
    thing(what)(g, 112, 112);
  },
];

const card: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 10, lit: true, rim: GOLD });
  g.fillStyle = glow(g, w / 2, 84, 92, ['#ffd88aaa', '#c2412f55', '#c2412f00']);
  g.fillRect(4, 4, w - 8, h - 8);
};

/** A letter of credit: its heading in red, and a gilded frame around the white of the code. */
const codeSheet: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14, lit: true, rim: GOLD });
  // The heading is 86 high, so the title, from 14 to 74, fits within it and the frame at 94 stays
  // clear.
  lacquer(g, w, 86, TONES.red, 14);
  mirrored(g, w, () => cloud(g, 20, 44, 30, clear(GOLD, 0.6)));
  drawAt(g, title('扫码支付'), 100, 14, w - 200, 60);
  // Width and height are both w - 96, which keeps the frame square for the code: 331 each way at a
  // width of 427.
  notched(g, 48, 94, w - 96, w - 96, 12);
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 5;
  g.stroke();
};

export default {
  frames: {
    recharge: {
      ...Object.fromEntries(HOARDS.map((what, i) => [`newBox_${i + 1}`, hoard(what)])),
      recharge_card: [200, 244, card],
      recharge_double: [62, 34, badge('双倍', TONES.red)],
      recharge_banner: stall(626, 226, DUSK, Keeper.DA_QIAO, [[thing(basin), 436, 222, 104]]),
    },
    rechargeQRcode: {
      recharge_qrcodeBg: [427, 570, codeSheet],
      recharge_qrcodeClose: [56, 56, knob(TONES.red, cross)],
    },
  },
} satisfies Pictures;
