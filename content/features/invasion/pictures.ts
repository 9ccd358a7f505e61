/*
 * Paints the horde scene, the stage emblems, a token icon and a row of round buttons. The scene is
 * a vista with a banner, two figures and a dark band over its foot, while emblems and buttons each
 * wrap a single pictogram.
 */
import type { Made } from '../../brush/canvas';
import { fade } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { order } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';
import { roundButton } from '../royal/windows/pictures';
import { type Prop, thing, vista } from '../sweep/vista';

const JUNGLE = ['#10241c', '#3c5a30', '#d8a050'];
const [MENG_HUO, ZHU_RONG] = [4010, 4011];

/**
 * Stands last among the props so that it darkens the figures too. It works in the scene's own
 * coordinates, from y 290 down to 400 and across all 604 pixels, so it must change along with the
 * size of the vista. The clear first colour hides where the band begins.
 */
const shade: Prop = [
  (g) => {
    g.fillStyle = fade(g, 110, ['#140c0a00', '#140c0ae0', '#140c0af0'], 'y', 290);
    g.fillRect(0, 290, 604, 110);
  },
  0,
  0,
  0,
];

const emblem = (what: icon.Pictogram): Made => [88, 88, thing(what)];

export default {
  frames: {
    moneyIcon: {
      moneyIcon_27: [44, 44, thing(order('南'))],
    },
    invasion: {
      invasion_horde: vista(604, 400, JUNGLE, 'invasion', [
        [thing(icon.banner('蛮')), 84, 340, 170],
        [halfFigure(personOf(ZHU_RONG)), 470, 400, 320],
        [halfFigure(personOf(MENG_HUO)), 280, 400, 380],
        shade,
      ]),
      invasion_stage_1: emblem(icon.swords),
      invasion_stage_2: emblem(icon.gate),
      invasion_rules: roundButton(icon.scroll('规'), '规则'),
      invasion_rank: roundButton(icon.ranks, '排行'),
      invasion_award: roundButton(icon.gift('red'), '奖励'),
      invasion_scoreShop: roundButton(icon.shop, '积分商店'),
      invasion_tokenShop: roundButton(order('蛮'), '令牌商店'),
    },
  },
} satisfies Pictures;
