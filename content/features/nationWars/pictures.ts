// The nations' cities and wars, the strongest kingdom, and the notices of a merge.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { disc, fade, inkPaper, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { granary, order, signet } from '../../pictures/items/things';
import { seal } from '../../pictures/marks';
import type { Pictogram } from '../../pictures/pictograms';
import * as icon from '../../pictures/pictograms';
import { medallion } from '../contest/paintings';
import { halfFigure, personOf } from '../heroPictures/people/views';
import { DUSK, NIGHT, type Prop, thing, vista } from '../sweep/vista';

const DAWN = ['#24303c', '#5c6a5c', '#e0c070'];
const ROYAL = ['#2a1230', '#6c2840', '#e0905a'];
/** By the server's camp. */
const FLAGS = [
  ['守', '#6c6458', '#38322c'],
  ['魏', '#3c78c0', '#1c3868'],
  ['吴', '#c8402c', '#701c14'],
  ['蜀', '#489848', '#1e5428'],
];
/**
 * The number 1 to 5 in the kingdom address picks an entry, less one, so the order here decides who
 * gets which icon.
 */
const STAGES = [icon.hammer, icon.helmet, icon.friends, granary, icon.swords];
/**
 * Rows of words, sky and pictogram, found by a number that counts from 1. The manor banners use
 * all five, the nation introductions rows 3 to 5 without their words, so moving a row can change
 * both.
 */
const TOPICS: readonly (readonly [string, readonly string[], Pictogram])[] = [
  ['占领村落', DAWN, granary],
  ['讨伐名将', NIGHT, icon.helmet],
  ['宣战夺城', DUSK, icon.swords],
  ['竞选城主', ROYAL, signet('gold')],
  ['征收物资', DAWN, icon.ingots],
];

/**
 * Paints a row of FLAGS as a cloth that ends in a point: at 96 by 120 its sides stop at 94 and the
 * tip at 116. The bar and the word go on last, over the cloth.
 */
const flag = ([word, light, dark]: string[]): Made => [
  96,
  120,
  (g, w, h) => {
    // With an empty path the first lineTo just sets the starting point, as moveTo would.
    g.beginPath();
    for (const [x, y] of [
      [12, 10],
      [w - 12, 10],
      [w - 12, h - 26],
      [w / 2, h - 4],
      [12, h - 26],
    ])
      g.lineTo(x, y);
    g.closePath();
    g.fillStyle = fade(g, h, [light, dark]);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.stroke();
    g.fillStyle = GOLD;
    g.fillRect(2, 5, w - 4, 7);
    write(g, word, w / 2, h * 0.47, 54, { edge: '#1e120c' });
  },
];

/**
 * Joins two painters into one picture of the first one's size. The second meets the canvas as the
 * first leaves it, so a shift or clip that is not undone there would affect it too.
 */
const over = ([w, h, draw]: Made, more: Draw): Made => [
  w,
  h,
  (g) => {
    draw(g, w, h);
    more(g, w, h);
  },
];

const captioned = (painting: Made, words: string, x: number, y: number, size: number): Made =>
  over(painting, (g) => write(g, words, x, y, size, { edge: '#1e120c' }));

/**
 * Sets a large pictogram between two smaller ones. At 546 by 220 the outer ones stand at about 142
 * and 404 with a size of 92, the middle one at 273 with 136 and its foot 6 lower. It is second in
 * the input but last in the list of props.
 */
const three = (w: number, h: number, sky: readonly string[], [left, middle, right]: readonly Pictogram[]): Made =>
  vista(w, h, sky, `three ${w} ${h}`, [
    [thing(left), w * 0.26, h - 18, h * 0.42],
    [thing(right), w * 0.74, h - 18, h * 0.42],
    [thing(middle), w / 2, h - 12, h * 0.62],
  ]);

const person = (id: number, x: number, foot: number, size: number): Prop => [halfFigure(personOf(id)), x, foot, size];

const cross: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, w / 2 - 2);
  g.fillStyle = '#2a1a12d0';
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 4;
  g.stroke();
  // Drops the circle from the path, or the second stroke would draw it again. Colour and width
  // carry over.
  g.beginPath();
  for (const side of [-1, 1]) {
    // Side -1 rises from the lower left, side 1 falls from the upper left.
    g.moveTo(w / 2 - 11, h / 2 - 11 * side);
    g.lineTo(w / 2 + 11, h / 2 + 11 * side);
  }
  g.stroke();
};

/**
 * Flags are numbered by their place in FLAGS, from nationWar_flag_0 to nationWar_flag_3.
 */
export default {
  frames: {
    nationWar: {
      nationWar_ground: vista(176, 172, NIGHT, 'city row', []),
      nationWar_board: [96, 96, (g, w, h) => inkPaper(g, w, h, { rim: GOLD })],
      nationWar_first: [116, 60, seal('待首占')],
      nationWar_ours: [56, 32, (g, w, h) => write(g, '本国', w / 2, h / 2, 26, { edge: '#701c14' })],
      nationWar_close: [52, 52, cross],
      nationWar_firstRank: medallion(72, icon.cup, '榜首'),
      nationWar_rank: medallion(72, icon.ranks, '排行'),
      nationWar_award: medallion(72, icon.gift('red'), '奖励'),
      nationWar_preview: medallion(72, icon.swords, '国战'),
      ...Object.fromEntries(FLAGS.map((look, camp) => [`nationWar_flag_${camp}`, flag(look)])),
    },
  },
  addresses: [
    [/image\/nationWar\/cityBg$/, () => vista(546, 250, DAWN, 'city', [])],
    [/image\/nationWar\/siegeBg$/, () => vista(546, 270, DUSK, 'siege', [])],
    [/image\/nationWar\/warBg$/, () => vista(600, 284, DUSK, 'war', [])],
    [/\/runForBg$/, () => three(546, 220, DAWN, [order('令'), icon.gate, signet('gold')])],
    [/\/compensateBg$/, () => vista(640, 344, NIGHT, 'compensation', [person(1001, 120, 342, 270)])],
    [
      /\/manorBanner\/([1-5])$/,
      ([, n]) => {
        // The pattern admits 1 to 5 alone, which keeps the index within the five topics.
        const [words, sky, what] = TOPICS[Number(n) - 1];
        return captioned(vista(272, 208, sky, words, [[thing(what), 136, 148, 120]]), words, 136, 178, 34);
      },
    ],
    [
      /\/introductionBg\/nation_([3-5])$/,
      ([, n]) => three(546, 240, TOPICS[Number(n) - 1][1], [icon.banner('令'), TOPICS[Number(n) - 1][2], icon.gate]),
    ],
    [
      /country\/previewBg$/,
      () => captioned(three(560, 380, DUSK, [icon.banner('战'), icon.gate, icon.drum]), '国战预告', 280, 70, 64),
    ],
    [/\/strongestBg$/, () => vista(600, 280, ROYAL, 'kingdom', [])],
    [/\/stageIcon\/kingdom_([1-5])$/, ([, n]) => medallion(96, STAGES[Number(n) - 1])],
    [
      /\/seasonBg$/,
      () => captioned(vista(600, 320, DUSK, 'merge', [person(1001, 450, 318, 290)]), '天下归一', 170, 140, 64),
    ],
    [
      /\/noticeBg\/11$/,
      () => captioned(three(600, 320, ROYAL, [icon.banner('争'), icon.crown, icon.drum]), '群雄逐鹿', 300, 62, 58),
    ],
  ],
} satisfies Pictures;
