/*
 * Paints the arena's podium, the heads of its three other pages and its round buttons. The address
 * of a background ends in the page's number: 0 leads to `podium`, and 1 to 3 lead through `head`
 * to a row of `HEADS`. The podium is taller than the others by twice `SPARE`, and its heights are
 * counted from the top of that taller picture.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { fade, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { keeper, PLUM } from '../recharge/stall';
import { roundButton } from '../royal/windows/pictures';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 60;
/**
 * This is 364 in a picture 464 high. Of the 100 below it, 40 remain where the lowest 60 are cut
 * off.
 */
const FLOOR = 304 + SPARE;
/** The left edge and the top of each step. */
const STEPS = [
  [10, 246 + SPARE],
  [404, 256 + SPARE],
  [207, 218 + SPARE],
] as const;

const podium: Draw = (g, w, h) => {
  // The flags stand at the seams between the steps, which are 194 wide and begin at 10, 207 and
  // 404.
  const flags = [206, 404].map((x) => [thing(icon.banner('武')), x, 190 + SPARE, 120] as const);
  // `vista` returns width, height and painter. Only the painter is used here, to lay the
  // background on the same canvas before the steps.
  vista(w, h, DUSK, 'podium', flags)[2](g, w, h);
  for (const [x, y] of STEPS) {
    g.save();
    g.translate(x, y);
    // Each step reaches 8 below the floor's edge, and the floor painted next covers that part. The
    // middle step, with its top at 278, is 364 - 278 + 8 = 94 high.
    lacquer(g, 194, FLOOR - y + 8, TONES.red);
    g.restore();
  }
  g.fillStyle = fade(g, h - FLOOR, ['#2c1c14', '#140c0a'], 'y', FLOOR);
  g.fillRect(2, FLOOR, w - 4, h - FLOOR - 2);
  g.fillStyle = GOLD;
  g.fillRect(0, FLOOR, w, 2);
};

/**
 * In the order of the pages from 1: sky, heading, line below it, emblem and the id of the hero who
 * stands beside it.
 */
const HEADS = [
  [DUSK, '百战有赏', '不论胜负，出战即计次数', coffer('red'), 2003],
  [PLUM, '论功行赏', '名次越高，赏赐越厚', icon.cup, 1001],
  [NIGHT, '演武战报', '防守失利，可向对方复仇', icon.scroll('战'), 2002],
] as const;

function head(page: number) {
  // Pages count from 1 and rows from 0. The address pattern admits only 1 to 3; another number
  // would find no row and fail here.
  const [sky, heading, line, emblem, heroId] = HEADS[page - 1];
  return headed(
    [608, 170],
    sky,
    [heading, line],
    [
      [keeper(heroId), 524, 168, 166],
      [thing(emblem), 424, 164, 84],
    ],
  );
}

export default {
  frames: {
    arena: {
      arena_btnRank: roundButton(icon.ranks, '排行'),
      arena_btnShop: roundButton(icon.shop, '商店'),
      arena_btnDefence: roundButton(icon.shield('守'), '防守'),
    },
  },
  addresses: [
    [/image\/arena\/tabBg_0$/, () => [608, 344 + 2 * SPARE, podium]],
    [/image\/arena\/tabBg_([1-3])$/, ([, page]) => head(Number(page))],
  ],
} satisfies Pictures;
