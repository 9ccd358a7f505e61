// Scouts' reports, the levy and the moving of a city.
import { at, group, sized, type Thing } from '../../city/kit/iso';
import { cart, crates, banner as flag, sacks } from '../../city/kit/props';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { currency, granary, heap, horse } from '../../pictures/items/things';
import { all, banner, gate, line, oval, put, shape } from '../../pictures/pictograms';
import { standing } from '../mapWorld/art/stage';
import { walledTown } from '../mapWorld/art/towns';
import { rowTitle } from '../reports/rowTitle';
import { DUSK, type Prop, thing, vista } from '../sweep/vista';

const MORNING = ['#24404a', '#5f8078', '#d8c48c'];
const [COPPER, FOOD] = [4, 8];

/**
 * Turns a city model into a prop for vista. standing gives back a width, a height and a painter;
 * only the painter, at index 2, is kept, so the zeros passed for the size don't matter.
 */
const model = (what: Thing, x: number, foot: number): Prop => [standing(0, 0, 0, 0, what)[2], x, foot, 0];

const town = walledTown({ half: 66, wall: 20, tiles: TILES.red, floors: 2, flag: ['#b5402c', '主'] });
/**
 * Cart and flag are grouped into one thing, so that sized(1.1) below enlarges them together and
 * the flag keeps its place on the load.
 */
const baggage = group(cart(crates), at(30, -26, flag('#b5402c', '迁', 60)));

const eye = all(
  shape('steel', 'M4 50Q50 4 96 50Q50 96 4 50z'),
  shape('red', oval(50, 50, 20)),
  line('M50 50h0.1', '#1a100c', 16),
);
/**
 * The gate is listed before the eye, which is smaller and shifted up and to the right, so both can
 * be made out.
 */
const watched = all(put(gate, 0, 0.92, -4, 4), put(eye, 0, 0.56, 22, -26));
const riding = all(put(banner('探'), 0, 0.7, 18, -14), put(horse('wood'), 0, 0.82, -8, 8));

/**
 * The moving scene is built as soon as this module loads, the levy's only when its address is
 * asked for. The town's foot at 116 is higher up than the carts' at 152 and 140, which makes it
 * look further off.
 */
export default {
  frames: {
    scouting: {
      scouting_scout: [96, 96, thing(watched)],
      scouting_moving: vista(546, 170, MORNING, 'moving', [
        model(town, 448, 116),
        model(cart(sacks), 300, 152),
        model(sized(1.1, baggage), 350, 140),
      ]),
    },
    warMap: {
      warMap_InvestigateResult_0: rowTitle(riding, '侦察敌城'),
      warMap_InvestigateResult_1: rowTitle(watched, '遭到侦察'),
    },
  },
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
