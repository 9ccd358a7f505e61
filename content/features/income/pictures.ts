/*
 * Paints a chest in five states, from empty to spilling over, a plate, and a street scene with a
 * laden cart. The contents are pictograms set between one shared lid and one shared body. The
 * fuller chests reuse the lists of the emptier ones, so a change to the coins shows in several
 * frames.
 */
import type { Made } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { glow, inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cart, crystal, currency } from '../../pictures/items/things';
import { all, box, ingot, ingots, line, type Pictogram, put, shape } from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';
import { DUSK, thing, vista } from '../sweep/vista';

const COPPER = currency(4);

const lid = all(
  shape('red', 'M14 52L20 20Q50 10 80 20L86 52z'),
  shape('wood', 'M22 52L26 27Q50 20 74 27L78 52z'),
  shape('ink', 'M20 46h60l8 11H12z'),
);
const body = all(
  shape('red', box(12, 56, 76, 34)),
  line('M13 58h74M26 58v31M74 58v31', '#f5c03a', 5),
  shape('gold', box(43, 58, 14, 16)),
);
/**
 * The last colour is fully clear, so the glow fades out at radius 46 and filling the whole square
 * leaves no hard edge.
 */
const shine: Pictogram = (g) => {
  g.fillStyle = glow(g, 50, 46, 46, ['#fff6c8', '#ffd75aaa', '#ffd75a00']);
  g.fillRect(0, 0, 100, 100);
};

/**
 * The order is the depth: the lid lies behind the contents, the body hides their lower part, and
 * what is spilt comes last to lie in front of the chest.
 */
const filled = (within: Pictogram[], spilt: Pictogram[] = []): Made => [
  112,
  104,
  thing(all(lid, ...within, body, ...spilt)),
];
/**
 * The middle coin has x 0, which counts as false, so it gets -1 instead of 2 and sits 3 higher
 * than its neighbours.
 */
const coins = [-22, 0, 22].map((x) => put(COPPER, x, 0.3, x, x ? 2 : -1));
/**
 * Listed from back to front: the glow must come first, or it would wash over the ingots and coins.
 */
const heap = [shine, put(ingots, 0, 0.7, 0, -12), ...coins];

export default {
  frames: {
    cityBattle: {
      cityBattle_incomeOpen: filled([]),
      cityBattle_income1: filled(coins),
      cityBattle_income2: filled([put(ingot, 0, 0.48, 0, -12), ...coins]),
      cityBattle_income3: filled(heap),
      cityBattle_income4: filled(
        [...heap, put(crystal('blue'), -20, 0.32, -28, -10), put(crystal('jade'), 20, 0.32, 28, -10)],
        [put(ingot, -12, 0.36, -31, 34), put(COPPER, 0, 0.26, 34, 35)],
      ),
      cityBattle_incomePlate: [200, 92, (g, w, h) => inkPaper(g, w, h, { corner: 10, rim: GOLD })],
    },
  },
  addresses: [
    [
      /map\/incomeBg2$/,
      () =>
        vista(552, 250, DUSK, 'income', [
          [house(HOUSES.tower), 500, 196, 170],
          [house(HOUSES.gate), 425, 262, 230],
          [thing(cart(ingots)), 300, 242, 84],
        ]),
    ],
  ],
} satisfies Pictures;
