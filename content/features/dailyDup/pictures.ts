/*
 * Draws a banner and an icon for each type of dungeon, and the tab in its two states. LOOKS and
 * KINDS are matched by place alone, so they have to keep the same order and length. The addresses
 * count types from 1 and the lists from 0, hence the one taken off.
 */
import { TONES } from '../../brush/colours';
import { inkPaper, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cart, granary, jadeDisc } from '../../pictures/items/things';
import { drum, ingots, star } from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing } from '../sweep/vista';
import { KINDS } from './kinds';

const LOOKS = [
  [DUSK, 3001, cart(ingots)],
  [PINE, 2002, drum],
  [DUSK, 1005, granary],
  [NIGHT, 1006, star],
  [PLUM, 1003, jadeDisc('jade')],
] as const;

/**
 * The kind counts from 0, so dungeonBanner_3 comes here as 2 and shows 劫取粮草 with the granary.
 */
function banner(kind: number) {
  const [sky, heroId, sign] = LOOKS[kind];
  return headed(
    [608, 200],
    sky,
    [KINDS[kind].title, KINDS[kind].line],
    [
      [keeper(heroId), 496, 200, 196],
      [thing(sign), 376, 190, 96],
    ],
  );
}

/**
 * Both patterns stop at 5, so another kind needs them widened.
 */
export default {
  frames: {
    dailyDup: {
      dailyDup_tab: [129, 128, (g, w, h) => inkPaper(g, w, h)],
      dailyDup_tab_chosen: [129, 128, (g, w, h) => lacquer(g, w, h, TONES.red)],
    },
  },
  addresses: [
    [/adventure\/dungeonBanner_([1-5])$/, ([, type]) => banner(Number(type) - 1)],
    [/adventure\/dungeonIcon\/([1-5])$/, ([, type]) => [84, 84, thing(LOOKS[Number(type) - 1][2])]],
  ],
} satisfies Pictures;
