/*
 * Composes the offline banner from a gate and a loaded cart; the gate's foot at 202 lies below the
 * picture's height of 190.
 */
import type { Pictures } from '../../features';
import { cart, currency } from '../../pictures/items/things';
import { HOUSES, house } from '../../pictures/scenes';
import { DUSK, thing, vista } from '../sweep/vista';

export default {
  addresses: [
    [
      /mainCity\/offlineBanner$/,
      () =>
        vista(540, 190, DUSK, 'offline', [
          [house(HOUSES.gate), 440, 202, 200],
          [thing(cart(currency(8))), 325, 184, 70],
        ]),
    ],
  ],
} satisfies Pictures;
