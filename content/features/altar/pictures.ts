/*
 * Supplies the altar's four offerings and its banner. The offerings share one composition and
 * differ only in the goods heaped on the dish, while the banner sets the altar's city building in
 * a night landscape.
 */
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { Made } from '../../brush/canvas';
import { glow } from '../../brush/shapes';
import { CIVIL } from '../../city/buildings/civil';
import type { Pictures } from '../../features';
import { currency, heap } from '../../pictures/items/things';
import { all, line, type Pictogram, put, shape } from '../../pictures/pictograms';
import { NIGHT, thing, vista } from '../sweep/vista';
import { onGround } from './onGround';

const halo: Pictogram = (g) => {
  // The last colour is fully transparent, so the square filled with this glow shows no corners.
  g.fillStyle = glow(g, 50, 48, 48, ['#ffe9a8aa', '#ffd75a44', '#ffd75a00']);
  g.fillRect(0, 0, 100, 100);
};
/**
 * The foot comes first, so that the bowl covers the place where they join.
 */
const dish = all(
  shape('bronze', 'M42 76h16l3 11l9 6H30l9-6z'),
  shape('bronze', 'M10 62h80Q84 80 50 80T10 62z'),
  line('M20 68h60', '#f5c03a', 2),
);
/**
 * The order is from back to front: the dish comes last and hides the lower edge of the heap, which
 * is raised by 12. `type` is the number that `currency` takes to choose the goods.
 */
const offering = (type: number): Made => [140, 140, thing(all(halo, put(heap(currency(type)), 0, 0.72, 0, -12), dish))];

export default {
  frames: {
    altar: { altar_money: offering(4), altar_wood: offering(7), altar_food: offering(8), altar_mineral: offering(9) },
  },
  addresses: [
    [
      // Short phones cut off the picture's top and bottom.
      /mainCity\/altarBanner$/,
      () => vista(600, 515, NIGHT, 'altar', [[onGround(CIVIL[MainCityMapId.ALTAR]), 380, 332, 145]]),
    ],
  ],
} satisfies Pictures;
