/*
 * Paints a treasure vault and a set of golden digits. The vault is built up from back to front,
 * each layer covering part of the one before, and the digits are matched by name, the captured
 * character being the one that is written.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { clear, cloud, fade, fret, inkPaper, lacquer, mirrored, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer, coin } from '../../pictures/items/things';
import { ingot, ingots, star } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { rays } from '../events/banners';

/** Where the gold lies, from the back to the front: x, foot and size. */
const HEAP = [
  [176, 236, 130],
  [432, 236, 130],
  [96, 306, 140],
  [512, 306, 140],
  [196, 330, 150],
  [412, 330, 150],
] as const;

const vault: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14 });
  for (const y of [18, h - 32]) fret(g, 30, y, w - 60, 14, clear(GOLD, 0.25));
  rays(g, w / 2, 190, 300, '#ffc860');
  mirrored(g, w, () => cloud(g, 60, 110, 34, clear(GOLD, 0.4)));
  thingAt(g, coffer('red'), w / 2, 170, 250);
  // HEAP is painted in its own order, so the nearer piles cover those behind. The x values of each
  // pair add up to 608, the picture's width, which keeps the heap symmetrical; the coins and stars
  // below follow the same rule.
  for (const [x, y, size] of HEAP) thingAt(g, ingots, x, y, size);
  thingAt(g, ingot, w / 2, 320, 170);
  for (const [x, y, turn] of [
    [150, 96, -20],
    [458, 96, 20],
  ] as const)
    thingAt(g, coin('宝'), x, y, 62, turn);
  for (const x of [230, 378]) thingAt(g, star, x, 44, 26);
  // Centres the panel, which is 380 wide. It moves the origin, so it has to stay after the rest.
  g.translate(w / 2 - 190, 384);
  lacquer(g, 380, 106, TONES.ink, 14);
};

export default {
  frames: { payReturn: { payReturn_vault: [608, 614, vault] } },
  families: [
    [
      /^caiYuan\.yb_(\d)$/,
      ([, digit]) => [
        28,
        48,
        (g, w, h) => {
          const fill = fade(g, 46, ['#fffbe0', '#ffd766', '#d98a1c']);
          write(g, digit as string, w / 2, h / 2, 46, { fill, edge: '#3a1206', edgeWidth: 6 });
        },
      ],
    ],
  ],
} satisfies Pictures;
