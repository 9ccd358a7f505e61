/*
 * Paints the icons of the help centre and of the advice on growing stronger. Help icons are chosen
 * by the words in an article's title, advice icons by their number.
 */
import { TONES } from '../../brush/colours';
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { slips } from '../../pictures/items/things';
import * as p from '../../pictures/pictograms';
import { medallion } from '../science/medallion';
import { thing } from '../sweep/vista';

/**
 * The order has to match the `growth` rows in `tables/stronger.ts`, which are numbered from 1: the
 * third, on forging, gets the hammer.
 */
const ICONS = [p.swords, p.helmet, p.hammer, slips, p.medal('爵'), p.gate, p.banner('兵')];

/** The picture for an article of the help centre. The first pattern that fits the article's title counts. */
const ARTICLE_SIGNS: readonly (readonly [RegExp, p.Pictogram])[] = [
  [/龙/, p.dragon],
  [/升星|飞升|觉醒/, p.star],
  [/置换|兑换|传承|转/, p.swap(p.star)],
  [/武将/, p.helmet],
  [/装备|宝物/, p.hammer],
  [/兵营|城墙/, p.shield('')],
  [/资源|集市|商店/, p.ingots],
  [/主城/, p.gate],
  [/爵位|贵族|国宝/, p.crown],
  [/天赋/, p.scroll('才')],
  [/邮件/, p.envelope],
  [/互助/, p.friends],
  [/日历/, p.calendar('历')],
  [/竞技|王者|排行/, p.cup],
  [/战|争|军|征|入侵/, p.swords],
  [/演武|副本/, p.drum],
];

export default {
  frames: { stronger: { question: [80, 80, thing(p.talk('问'))] } },
  addresses: [
    [
      /\/helpIcon\/(\d+)$/,
      ([, id]) => {
        const { title = '' } = rowOf<{ title: string }>('helpCenter', id) ?? {};
        // A title with both 升星 and 武将 gets the star, since that pattern stands before the
        // helmet's. Without a fitting pattern it gets the slips.
        return [44, 44, thing(ARTICLE_SIGNS.find(([words]) => words.test(title))?.[1] ?? slips)];
      },
    ],
    [
      /\/strongerIcon\/(\d+)$/,
      ([, n]) => [112, 112, medallion(ICONS[Number(n) - 1] ?? p.rise, Number(n) % 2 ? TONES.red : TONES.jade)],
    ],
  ],
} satisfies Pictures;
