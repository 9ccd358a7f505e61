/*
 * Supplies one dusk scene for addresses ending in /levyBg: a granary with a heap of COPPER on its
 * left and a heap of FOOD on its right.
 */
import type { Pictures } from '../../features';
import { currency, granary, heap } from '../../pictures/items/things';
import { DUSK, thing, vista } from '../sweep/vista';

const [COPPER, FOOD] = [4, 8];

export default {
  addresses: [
    [
      /\/levyBg$/,
      () =>
        vista(546, 200, DUSK, 'levy', [
          [thing(granary), 430, 180, 150],
          [thing(heap(currency(FOOD))), 500, 194, 76],
          [thing(heap(currency(COPPER))), 348, 194, 84],
        ]),
    ],
  ],
} satisfies Pictures;
