/*
 * Gathers the pictures for summoning heroes: small frames by name, large paintings by address, and
 * the icons of the tokens that pay for it. The paintings come from the scenes, while buttons,
 * arrows and halos are put together here from simpler strokes. The icons are keyed by the same
 * token ids that the cost and item tables use, so a changed id reaches them all.
 */
import { SUMMON_CAMPS } from '#hero/party/summons';
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, quality, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, inkPaper, lacquer, mirrored } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { order, ticket, wine } from '../../pictures/items/things';
import { helmet, list, put, shape, swap, tally } from '../../pictures/pictograms';
import { altar, campBanner, caption, famousThree, gateLeaf, resultHall, sign, tavern } from './scenes';
import { ribbon, shine, sunburst } from './splendour';
import { COPPER_TOKEN, campToken, GOLD_TOKEN } from './tokens';

const AMBER: Tone = { light: '#e2a23e', base: '#a8621a', dark: '#5c2c08' };

const button = (tone: Tone): Made => [
  236,
  88,
  (g, w, h) => {
    lacquer(g, w, h, tone, 12);
    mirrored(g, w, () => cloud(g, 14, h / 2, 32, clear(GOLD, 0.8)));
  },
];

/**
 * The shape points right, with its tip at 80, 50; a turn of 180 makes the left arrow of it.
 */
const arrow = (degrees: number): Made => [
  72,
  72,
  hundred(put(shape('gold', 'M30 10L80 50L30 90L46 50z'), degrees, 0.9)),
];

const halo =
  (colour: string): Draw =>
  (g, w, h) => {
    // Both lights reach full transparency at half the width, 110 for a frame of 220, so the halo
    // shows no hard border.
    sunburst(g, w / 2, h / 2, w / 2, colour, 1);
    shine(g, w / 2, h / 2, w / 2, colour);
  };

/**
 * The halos are numbered by quality, 4 to 7, and take their colour from it. Banner addresses count
 * from 1 but SUMMON_CAMPS from 0, so banner_1 reads entry 0 and paints the camp named there. The
 * pattern admits 1 to 4 alone, which keeps the index between 0 and 3.
 */
export default {
  frames: {
    summon: {
      summon_red: button(TONES.red),
      summon_gold: button(AMBER),
      summon_jade: button(TONES.jade),
      summon_famous: [250, 84, caption('名将招募', 54)],
      summon_good: [230, 80, caption('良将招募', 46, '#9fd8b0')],
      summon_band: [600, 50, ribbon('#1a0806', 0.85)],
      summon_count: [102, 28, (g, w, h) => inkPaper(g, w, h, { rim: clear(GOLD_LIGHT, 0.5) })],
      summon_left: arrow(180),
      summon_right: arrow(0),
      summon_pub: [96, 98, sign(hundred(wine('bronze')), '雅座')],
      summon_odds: [96, 98, sign(hundred(list), '预览')],
      summon_exchange: [96, 98, sign(hundred(swap(helmet)), '置换')],
      ...Object.fromEntries(
        [4, 5, 6, 7].map((n): [string, Made] => [`summon_halo_${n}`, [220, 220, halo(quality(n).light)]]),
      ),
    },
  },
  addresses: [
    [/hero\/page\/partyBg$/, () => [632, 566, famousThree]],
    [/hero\/page\/partyResultBg$/, () => [640, 1386, resultHall('贤', '群英来投')]],
    [/activity\/campCall\/tavern$/, () => [632, 370, tavern]],
    [/activity\/campCall\/bg$/, () => [632, 938, altar]],
    [/activity\/campCall\/gate$/, () => [320, 1386, gateLeaf]],
    [
      /activity\/campCall\/banner_([1-4])$/,
      ([, index]) => [254, 366, campBanner(SUMMON_CAMPS[Number(index) - 1].camp)],
    ],
    ...itemIcons({
      [COPPER_TOKEN]: ticket('良', 'jade'),
      [GOLD_TOKEN]: tally('将'),
      [campToken(1)]: order('魏', 'blue'),
      [campToken(2)]: order('蜀', 'jade'),
      [campToken(3)]: order('吴', 'red'),
      [campToken(4)]: order('群', 'orange'),
    }),
  ],
} satisfies Pictures;
