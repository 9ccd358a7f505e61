/*
 * Turns the picture addresses of the camp battle into drawings. An address ending in campBanner_1
 * to campBanner_4 goes to `camp`, which builds a scene from one row of `CAMPS` and writes the
 * heading and the rule over it. Plain campBanner gives one picture for all four camps together.
 */
import type { Made } from '../../brush/canvas';
import { write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { banner } from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/**
 * After the sky come the banner's sign and paint, the heading, the rule, the smaller hero in the
 * middle and the larger one at the right.
 */
const CAMPS = [
  [NIGHT, '魏', 'blue', '魏武挥鞭', '只可派出魏国武将', 1005, 1001],
  [PINE, '蜀', 'jade', '汉室中兴', '只可派出蜀国武将', 2002, 2001],
  [DUSK, '吴', 'red', '江东虎踞', '只可派出吴国武将', 3005, 3001],
  [PLUM, '群', 'purple', '群雄逐鹿', '只可派出群雄武将', 4006, 4001],
] as const;

/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 30;

/**
 * `at` counts from 0 while the address counts from 1. The height is 210 + 60 = 270, and every y is
 * moved down by `SPARE`, so the cut strips hold nothing needed.
 */
function camp(at: number): Made {
  const [sky, name, paint, heading, line, second, lord] = CAMPS[at];
  const [w, h, scene] = vista(608, 210 + 2 * SPARE, sky, heading, [
    [thing(banner(name, paint)), 318, 200 + SPARE, 110],
    [keeper(second), 410, 210 + SPARE, 176],
    [keeper(lord), 510, 210 + SPARE, 206],
  ]);
  return [
    w,
    h,
    (g) => {
      // The scene comes first, or it would cover the writing.
      scene(g, w, h);
      write(g, heading, 28, 56 + SPARE, 52, { edge: '#3a1204', align: 'left' });
      write(g, line, 30, 108 + SPARE, 21, { font: 'Song', fill: '#ede2d1', edge: '#14100d', align: 'left' });
    },
  ];
}

export default {
  addresses: [
    [/\/campBanner_([1-4])$/, ([, type]) => camp(Number(type) - 1)],
    [
      /\/campBanner$/,
      () =>
        headed(
          [564, 170],
          DUSK,
          ['四方归心', '四个阵营的通关数合并计算'],
          [
            [keeper(2001), 480, 170, 168],
            [thing(coffer('red')), 370, 164, 84],
          ],
        ),
    ],
  ],
} satisfies Pictures;
