/*
 * Draws the discount pennants, a bar for the daily offers and the card of the hall's purchases.
 * The pennants are made in a loop and spread in beside the bar, so their names come from the share
 * and not from a list.
 */
import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, fade, fret, glow, goldRim, inkPaper, lacquer, polygon, write } from '../../brush/shapes';
import type { Pictures } from '../../features';

/** A pennant that says how much of the price is left. */
const badge = (share: number): Made => [
  70,
  44,
  (g, w, h) => {
    // The third point lies 12 inside the right edge and cuts the notch. The text below sits 5 left
    // of the middle to allow for it.
    polygon(g, [2, 2], [w - 2, 2], [w - 14, h / 2], [w - 2, h - 2], [2, h - 2]);
    g.fillStyle = fade(g, h, ['#f0603c', '#b5241a', '#7a1410']);
    g.fill();
    g.lineWidth = 2;
    g.strokeStyle = goldRim(g, h);
    g.stroke();
    // A share of 0.85 reads 8.5折, tenths of the price. The full price has no such reading and gets
    // a word instead.
    write(g, share < 1 ? `${share * 10}折` : '特供', w / 2 - 5, h / 2, 24, { edge: '#3a0a06', within: 50 });
  },
];

/** In steps of 5 percent, named by the digits of the share: 0.85 is `discount085`. */
const badges = Object.fromEntries(
  Array.from({ length: 20 }, (_, i) => (i + 1) / 20).map((share) => [
    `discount${`${share}`.replace('.', '')}`,
    badge(share),
  ]),
);

/**
 * The spread adds twenty pennants, from `discount005` to `discount1`. A half is `discount05`,
 * since a number prints no closing zero.
 */
export default {
  frames: {
    skin_DailyBuy: {
      ...badges,
      bottombg: [
        620,
        26,
        (g, w, h) => {
          lacquer(g, w, h, { light: '#a8683a', base: '#6e3c1c', dark: '#2a1408' }, 6);
          fret(g, 20, 8, w - 40, 9, clear(GOLD_LIGHT, 0.35));
        },
      ],
    },
    hallBuy: {
      hallBuy_card: [
        300,
        190,
        (g, w, h) => {
          inkPaper(g, w, h, { corner: 10, lit: true });
          // The glow has faded to nothing at radius 80. It goes over the paper, which would hide
          // it if drawn later.
          g.fillStyle = glow(g, 64, 104, 80, [clear(TONES.gold.light, 0.4), clear(TONES.gold.light, 0)]);
          g.fillRect(4, 24, 130, h - 28);
        },
      ],
    },
  },
} satisfies Pictures;
