/*
 * Paints the pictures for seven days of login rewards: a medallion and a backdrop for each day, a
 * ring, two arrows, a banner and a tray. Medallions and backdrops are both drawn from DAYS, so
 * they stay in step. Names and addresses count the days from 1, the list from 0.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, glow, goldRim, inkPaper, mirrored, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { arrowHead, knob } from '../../pictures/buttons';
import { coffer, coin, granary, heap } from '../../pictures/items/things';
import { book, flower, gift, helmet, ingots, lantern, type Pictogram, star } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { Keeper, PINE, PLUM, stall } from '../recharge/stall';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/**
 * The position is the day, so an entry put in between moves all later days. The sign and the sky
 * serve both medallion and backdrop, the hero only the backdrop.
 */
const DAYS: readonly (readonly [sign: Pictogram, sky: readonly string[], heroId: number])[] = [
  [heap(coin('宝')), DUSK, Keeper.DA_QIAO],
  [granary, PINE, Keeper.XIAO_QIAO],
  [ingots, PLUM, Keeper.DIAO_CHAN],
  [book('兵'), NIGHT, 2004],
  [star, NIGHT, 2010],
  [coffer('red'), DUSK, Keeper.ZHEN_JI],
  [helmet, PLUM, Keeper.SUN_SHANGXIANG],
];

const medallion =
  ([sign, sky]: (typeof DAYS)[number]): Draw =>
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 3);
    // The sky is copied first because reverse changes an array in place, and several days and the
    // backdrops share these arrays. Reversed, the sky's last colour lies at the centre.
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, [...sky].reverse());
    g.fill();
    g.lineWidth = 4;
    g.strokeStyle = goldRim(g, h);
    g.stroke();
    thingAt(g, sign, w / 2, h / 2, w * 0.72);
  };

const chosen: Draw = (g, w, h) => {
  // A wide faint line makes the halo, then a narrow solid one the ring. At 124 pixels the radius
  // is 57 and the halo reaches 5 further, to 62, which is the very edge of the picture; a wider
  // line would be cut off.
  for (const [width, alpha] of [
    [10, 0.35],
    [5, 1],
  ]) {
    disc(g, w / 2, h / 2, w / 2 - 5);
    g.lineWidth = width;
    g.strokeStyle = clear(GOLD_LIGHT, alpha);
    g.stroke();
  }
};

/**
 * Takes the finished scene apart into its size and its drawing, so that words can be added in a
 * new picture of the same size.
 */
function banner(): Made {
  const [w, h, scene] = vista(616, 130, ['#3c0a10', '#9a2018', '#f0a04a'], 'login', [
    [thing(lantern('福')), 572, 92, 88],
    [thing(gift('red')), 490, 126, 96],
    [thing(flower), 424, 120, 40],
  ]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      // Has to follow the scene, whose sky would otherwise cover the words.
      write(g, '七日登录 名将来投', 212, 66, 44, { edge: '#3a1204' });
    },
  ];
}

const tray: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 0, lit: true });
  // Only the left cloud is described; mirroring adds its twin on the right.
  mirrored(g, w, () => cloud(g, 30, 60, 34, clear(GOLD, 0.14)));
};

export default {
  frames: {
    loginReward: {
      loginReward_select: [124, 124, chosen],
      loginReward_prev: [56, 56, knob(TONES.ink, arrowHead(Math.PI))],
      loginReward_next: [56, 56, knob(TONES.ink, arrowHead(0))],
      ...Object.fromEntries(DAYS.map((day, i) => [`itemAward_${i + 1}`, [112, 112, medallion(day)] as const])),
    },
  },
  addresses: [
    [/activity\/loginBanner$/, banner],
    [/activity\/loginItemsBg$/, () => [616, 186, tray]],
    [
      /activity\/loginDayBg_(\d+)$/,
      ([, day]) => {
        // Days past the seventh start again: day 3 gives index 2, and day 8 gives 7 % 7, which is
        // 0. Days must start at 1, since 0 would give -1, where the list holds nothing.
        const [sign, sky, heroId] = DAYS[(Number(day) - 1) % DAYS.length];
        return stall(616, 360, sky, heroId, [[thing(sign), 330, 354, 120]]);
      },
    ],
  ],
} satisfies Pictures;
