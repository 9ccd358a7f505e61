/*
 * Makes the pictures of the shop: a booth, discount badges and tickets as named frames, and a
 * market backdrop found by its address. The nine badges are generated as pairs of name and recipe,
 * then merged into the booth's group. The backdrop is put together from a house and goods when its
 * recipe is called.
 */
import type { Draw } from '../../brush/canvas';
import { CINNABAR, GOLD, PAPER, TONES } from '../../brush/colours';
import { glow, inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { basket, ticket, wine } from '../../pictures/items/things';
import { badge } from '../../pictures/marks';
import { gift, put } from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';
import { Keeper, stall } from '../recharge/stall';
import { DUSK, thing } from '../sweep/vista';

/**
 * Odd, so that the awning begins and ends with a red stripe.
 */
const STRIPES = 7;

/** A counter below a striped awning. */
const booth: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 8, lit: true, rim: GOLD });
  g.fillStyle = glow(g, w / 2, 92, 86, ['#ffd88a66', '#ffd88a00']);
  g.fillRect(4, 4, w - 8, h - 8);
  const stripe = w / STRIPES;
  for (let i = 0; i < STRIPES; i++) {
    g.beginPath();
    g.moveTo(i * stripe, 0);
    // Running counterclockwise from the left end to the right, the half ellipse bulges downwards
    // and gives the stripe a scalloped hem, 29 deep at its middle.
    g.ellipse((i + 0.5) * stripe, 18, stripe / 2, 11, 0, Math.PI, 0, true);
    g.lineTo((i + 1) * stripe, 0);
    g.fillStyle = i % 2 ? PAPER : CINNABAR;
    g.fill();
  }
  // Painted last, to cover the upper ends of the stripes with a rail.
  g.fillStyle = TONES.gold.dark;
  g.fillRect(0, 0, w, 4);
};

/**
 * The number is the tenths of the price still to pay, so the deeper discounts, 1 to 5, are the red
 * ones.
 */
const discounts = Array.from({ length: 9 }, (_, i) => [
  `discount_${i + 1}`,
  [54, 32, badge(`${i + 1}折`, i < 5 ? TONES.red : TONES.jade)],
]);

export default {
  frames: {
    randomShop: { ...Object.fromEntries(discounts), randomShop_booth: [200, 270, booth] },
    // The discount of the lifetime card, before and after the card is bought.
    personalCard: {
      super_discount_0: [76, 76, thing(put(ticket('折', 'iron'), 0, 0.86))],
      super_discount_1: [76, 76, thing(put(ticket('折'), 0, 0.86))],
    },
  },
  addresses: [
    [
      /image\/pay\/marketBg$/,
      () =>
        stall(626, 246, DUSK, Keeper.SUN_SHANGXIANG, [
          [house(HOUSES.market), 340, 250, 190],
          [thing(basket(gift('red'))), 430, 242, 70],
          [thing(wine('bronze')), 260, 242, 56],
        ]),
    ],
  ],
} satisfies Pictures;
