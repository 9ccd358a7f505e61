/*
 * Paints the cards of the first-purchase packs and the heading above them, both asked for by
 * address, and a ready frame with the mark for a pack already bought. `pack` turns the number in
 * the address into a table row and a look, has `vista` build the scene, and returns a painter that
 * lays shade and words over it. `head` does the same with a scene from `stall`.
 */
import type { Made } from '../../brush/canvas';
import { drawAt } from '../../brush/drawAt';
import { fade } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { coffer, order, placard, pouch } from '../../pictures/items/things';
import { seal, title } from '../../pictures/marks';
import { gift, ingot, ingots, type Pictogram } from '../../pictures/pictograms';
import { Keeper, keeper, PINE, PLUM, stall } from '../recharge/stall';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

interface Pack {
  readonly name: string;
  readonly slogan: string;
  readonly hero: number;
}

const LOOKS: Readonly<Record<number, readonly [sky: readonly string[], ware: Pictogram]>> = {
  1: [PINE, order('征')],
  2: [DUSK, placard('贤')],
  3: [PLUM, coffer('purple')],
  4: [NIGHT, order('尊', 'purple')],
};

function pack(id: number): Made {
  const { name, slogan, hero } = rowOf<Pack>('specialFirstPay', id) ?? { name: '礼包', slogan: '', hero: 3005 };
  // Packs 1 to 4 have a look of their own; pack 5, for example, gets the dusk sky and a red gift.
  const [sky, ware] = LOOKS[id] ?? [DUSK, gift('red')];
  const [w, h, scene] = vista(278, 389, sky, `pack ${id}`, [
    [keeper(hero), 150, 318, 262],
    [thing(ware), 50, 262, 80],
  ]);
  return [
    w,
    h,
    (g) => {
      // The scene comes first, so that the shade covers the keeper's feet while the words stay
      // bright.
      scene(g, w, h);
      // The person ends where the price begins.
      g.fillStyle = fade(g, 72, ['#1a100c00', '#1a100c'], 'y', 212);
      // The rectangle ends at 212 + 175 = 387 of 389 and starts 2 from the left, so the gold frame
      // of the scene stays visible.
      g.fillRect(2, 212, w - 4, h - 214);
      drawAt(g, title(name), 14, 8, 250, 50);
      drawAt(g, title(slogan, ['#fff4e0', '#ffd070', '#f08a2c']), 59, 246, 160, 36);
    },
  ];
}

function head(): Made {
  const [w, h, scene] = stall(588, 236, DUSK, Keeper.XIAO_QIAO, [
    [thing(pouch(ingot)), 322, 230, 92],
    [thing(ingots), 556, 232, 72],
  ]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      drawAt(g, title('特惠首充'), 20, 40, 300, 84);
      drawAt(g, title('限购一次 超值入手', ['#fff4e0', '#ffd070', '#f08a2c']), 24, 136, 240, 42);
    },
  ];
}

export default {
  frames: { specialFirstPay: { specialFirstPay_sold: [150, 86, seal('已购买', '#8fe07a')] } },
  addresses: [
    [/pay\/specialFirst\/title$/, head],
    [/pay\/specialFirst\/item_(\d+)$/, ([, id]) => pack(Number(id))],
  ],
} satisfies Pictures;
