import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import { banner } from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing } from '../sweep/vista';

const CAMPS = [
  [NIGHT, '魏', 'blue', '魏武挥鞭', '只可派出魏国武将', 1005, 1001],
  [PINE, '蜀', 'jade', '汉室中兴', '只可派出蜀国武将', 2002, 2001],
  [DUSK, '吴', 'red', '江东虎踞', '只可派出吴国武将', 3005, 3001],
  [PLUM, '群', 'purple', '群雄逐鹿', '只可派出群雄武将', 4006, 4001],
] as const;

function camp(at: number) {
  const [sky, name, paint, heading, line, second, lord] = CAMPS[at];
  return headed(
    [608, 210],
    sky,
    [heading, line],
    [
      [thing(banner(name, paint)), 318, 200, 110],
      [keeper(second), 410, 210, 176],
      [keeper(lord), 510, 210, 206],
    ],
  );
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
