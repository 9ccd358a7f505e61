/*
 * Draws what goes with the week's calendar: a headed banner and a square icon for each entry, and
 * the flags of three camps. An entry's type arrives as text in the address and picks the sky, hero
 * and sign from LOOKS, while the words come from CALENDAR. The two are tied by that type alone, so
 * they have to change together.
 */
import { inkPaper } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { camp, flag } from '../../pictures/goods';
import { cart, granary, tiger } from '../../pictures/items/things';
import { seal } from '../../pictures/marks';
import { banner, calendar, drum, gate, helmet, ingots, type Pictogram, rise } from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing } from '../sweep/vista';
import { CALENDAR } from './calendar';

/**
 * By the calendar's type. A type without a look here fails as soon as its banner or icon is
 * painted.
 */
const LOOKS: Readonly<Record<string, readonly [sky: readonly string[], heroId: number, sign: Pictogram]>> = {
  0: [NIGHT, 2004, calendar('周')],
  1: [PINE, 1010, granary],
  2: [DUSK, 1005, drum],
  12: [PINE, 3001, cart(ingots)],
  13: [DUSK, 1001, banner('战')],
  14: [NIGHT, 2002, helmet],
  15: [PLUM, 1004, gate],
  16: [PINE, 2005, tiger],
  17: [PLUM, 4001, rise],
};

function painting(icon: string) {
  const [sky, heroId, sign] = LOOKS[icon];
  // The types in CALENDAR are numbers, so "12" becomes 12 before it is compared. The week's
  // summary stands in when no entry matches.
  const { name, line } = CALENDAR.find(({ type }) => type === Number(icon)) ?? CALENDAR[0];
  return headed(
    [608, 208],
    sky,
    [name, line],
    [
      [keeper(heroId), 470, 208, 204],
      [thing(sign), 352, 196, 96],
    ],
  );
}

export default {
  frames: {
    mergeSeason: {
      mergeSeason_card: [190, 164, (g, w, h) => inkPaper(g, w, h)],
      mergeSeason_ours: [58, 36, seal('我国', '#8fe06a')],
    },
  },
  // These flags go by the client's order of camps, which has 蜀 second.
  families: [[/^campIcon2\.camp_flag_([1-3])$/, ([, n]) => [84, 84, flag(camp(Number(n)).name, camp(Number(n)).tone)]]],
  addresses: [
    [/\/calendarBg\/(\d+)$/, ([, icon]) => painting(icon)],
    [/\/calendarIcon\/(\d+)$/, ([, icon]) => [168, 168, thing(LOOKS[icon][2])]],
  ],
} satisfies Pictures;
