/*
 * Paints the two posters for first and total payments. Both come from `poster`, which takes its
 * size and scene from `stall` and writes two titles over it; they differ in words, hero, sky and
 * main gift.
 */
import type { Draw, Made } from '../../brush/canvas';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { title } from '../../pictures/marks';
import { gift, ingots } from '../../pictures/pictograms';
import { Keeper, PLUM, stall } from '../recharge/stall';
import { DUSK, thing } from '../sweep/vista';

const ZHAO_YUN = 2010;

/** Shows the hero whose card is the first day's gift. */
function poster(words: string, hero: string, heroId: number, sky: readonly string[], ware: Draw): Made {
  // Each ware has a painter, two coordinates and a size; the ingots are the same on both posters.
  const [w, h, scene] = stall(626, 376, sky, heroId, [
    [ware, 356, 370, 100],
    [thing(ingots), 572, 374, 86],
  ]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      g.translate(24, 44);
      title(words)(g, 280, 76);
      // Adds to the first shift, so the hero's name starts at y 130.
      g.translate(0, 86);
      title(hero, ['#fff4e0', '#ffb070', '#e8552c'])(g, 280, 84);
    },
  ];
}

export default {
  frames: {
    firstPay: {
      firstPay_first: poster('首充即送', '孙尚香', Keeper.SUN_SHANGXIANG, DUSK, thing(gift('red'))),
      firstPay_total: poster('累充再送', '赵子龙', ZHAO_YUN, PLUM, thing(coffer('purple'))),
    },
  },
} satisfies Pictures;
