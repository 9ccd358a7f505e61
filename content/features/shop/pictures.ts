/*
 * Paints the small marks of the shop and the banner above each of its pages. The page number is
 * taken from the picture's address and picks the look: sky, keeper, and a large and a small ware.
 * That look is then laid out in one of two ways, depending on whether the page has a refresh
 * button.
 */
import { TONES } from '../../brush/colours';
import type { Pictures } from '../../features';
import { cart, coffer, crystal, jadeDisc, order, signet, wine } from '../../pictures/items/things';
import { badge, seal } from '../../pictures/marks';
import { banner, gift, type Pictogram } from '../../pictures/pictograms';
import { HOUSES, house } from '../../pictures/scenes';
import { Keeper, keeper, PINE, PLUM, stall } from '../recharge/stall';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

type Look = readonly [sky: readonly string[], keeper: number, large: Pictogram, small: Pictogram];

/** The looks of some pages. The other pages take these in turn. */
const LOOKS: Readonly<Record<string, Look>> = {
  1: [DUSK, Keeper.XIAO_QIAO, coffer('red'), wine('jade')],
  6: [PINE, Keeper.SUN_SHANGXIANG, cart(gift('red')), wine('bronze')],
  9: [NIGHT, Keeper.ZHEN_JI, banner('国'), signet('gold')],
  10: [PLUM, Keeper.DIAO_CHAN, jadeDisc('jade'), crystal('purple')],
};

/**
 * Pages whose goods can be refreshed. The button for that lies over the picture's lower right, so a counter is painted
 * there.
 */
const WITH_COUNTER = ['6', '10'];
/**
 * The keeper and the large ware stand at this height instead of about 190, which keeps the space
 * below them free.
 */
const COUNTER_TOP = 144;

function storeOf(page: string) {
  const looks = Object.values(LOOKS);
  // Number keys are listed in ascending order, so the looks stand as 1, 6, 9, 10. Page 2 has none
  // of its own and takes 2 % 4 = 2, the look of page 9. A new look changes this choice for other
  // pages.
  const [sky, who, large, small] = LOOKS[page] ?? looks[Number(page) % looks.length];
  if (WITH_COUNTER.includes(page))
    return vista(626, 200, sky, `store ${page}`, [
      [keeper(who), 536, COUNTER_TOP, 140],
      [thing(large), 424, COUNTER_TOP, 96],
      [thing(small), 312, 190, 70],
    ]);
  return stall(626, 200, sky, who, [
    [thing(large), 420, 190, 110],
    [thing(small), 350, 192, 64],
  ]);
}

export default {
  frames: {
    shop: {
      shop_hot: [52, 28, badge('热卖', TONES.red)],
      shop_soldOut: [110, 62, seal('已售罄')],
      shop_bought: [110, 62, seal('已购买')],
      shop_order: [96, 96, thing(order('行'))],
      shop_march: vista(552, 172, DUSK, 'march', [[house(HOUSES.camp), 440, 188, 210]]),
    },
  },
  addresses: [[/image\/pay\/storeBg_(\d+)$/, ([, page]) => storeOf(page)]],
} satisfies Pictures;
