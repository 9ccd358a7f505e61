/*
 * Draws the exchange event's card, board and booth. One scroll stands for the currency as item
 * icon 100029, as money icon 101 and among the goods on the booth, so a change to it shows in
 * these three places.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../../brush/colours';
import { clear, cloud, fret, inkPaper, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { coffer, wine } from '../../pictures/items/things';
import { scroll, star } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { rays } from '../events/banners';
import { Keeper, PINE, stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

/** Words on the left, and on the right a place of honour for the currency that they are about. */
const card: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 14, lit: true, rim: GOLD });
  // The centre that the rays and stars are placed from; at 608 by 252 it is (480, 126).
  const [x, y] = [w - 128, h / 2];
  rays(g, x, y, 124, '#ffc860');
  // The bands are 12 high, so starting at 18 and h - 30 leaves 18 above and below.
  for (const end of [18, h - 30]) fret(g, 28, end, 340, 12, clear(GOLD, 0.25));
  cloud(g, x - 96, h - 44, 34, clear(GOLD, 0.35));
  for (const [dx, dy, size] of [
    [-92, -58, 24],
    [86, -70, 30],
    [96, 84, 20],
  ] as const)
    thingAt(g, star, x + dx, y + dy, size, 12);
};

const board: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 12 });
  write(g, '奇珍一览', w / 2, 34, 28, { edge: '#20120a' });
  // At 608 wide the bands start at 28 and 400 and leave the space from 208 to 400 for the heading.
  for (const x of [28, w - 208]) fret(g, x, 28, 180, 10, clear(GOLD_LIGHT, 0.45));
};

const currency = scroll('卷');

export default {
  addresses: itemIcons({ 100029: currency }),
  frames: {
    moneyIcon: { moneyIcon_101: [44, 44, thing(currency)] },
    timedExchange: {
      exchange_card: [608, 252, card],
      exchange_board: [608, 232, board],
      exchange_booth: stall(626, 200, PINE, Keeper.ZHEN_JI, [
        [thing(currency), 420, 190, 104],
        [thing(coffer('purple')), 330, 192, 76],
        [thing(wine('jade')), 268, 192, 48],
      ]),
    },
  },
} satisfies Pictures;
