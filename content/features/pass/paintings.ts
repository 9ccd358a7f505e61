// What every pass is painted with. Each has its own words, sign and lord.
import type { Draw, Made } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { glow, lacquer, write } from '../../brush/shapes';
import { chest } from '../../pictures/goods';
import { order } from '../../pictures/items/things';
import { title } from '../../pictures/marks';
import type { Pictogram } from '../../pictures/pictograms';
import { keeper } from '../recharge/stall';
import { thing, vista } from '../sweep/vista';

interface PassLook {
  readonly words: string;
  /** The character on the pass's token. */
  readonly word: string;
  readonly heroId: number;
  readonly sky: readonly string[];
  /** What lies behind the token. */
  readonly sign: Pictogram;
}

const titled = ([w, h, scene]: Made, words: string, width: number, height: number): Made => [
  w,
  h,
  (g) => {
    scene(g, w, h);
    g.translate(24, 18);
    title(words)(g, width, height);
  },
];

/** The painting of a pass: its lord with the rewards before him, above the list of what the advanced pass brings. */
export const poster = ({ words, word, heroId, sky, sign }: PassLook): Made =>
  titled(
    vista(600, 300, sky, words, [
      [thing(sign), 180, 272, 150],
      [keeper(heroId), 450, 300, 296],
      [thing(order(word, 'purple')), 180, 262, 120],
      [chest(TONES.gold), 310, 288, 84],
    ]),
    words,
    300,
    88,
  );

/** The painting at the top of the pass's window. */
export function heading({ words, word, heroId, sky, sign }: PassLook, slogan: string): Made {
  const props = [
    [thing(sign), 350, 176, 112],
    [keeper(heroId), 486, 188, 186],
    [thing(order(word)), 350, 172, 92],
  ] as const;
  const [w, h, scene] = titled(vista(608, 188, sky, `${words} heading`, props), words, 250, 78);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      write(g, slogan, 125, 102, 21, { font: 'Song', within: 240 });
    },
  ];
}

/** The ground of the player's progress, with the pass's token on it. */
export const plaque = (word: string): [number, number, Draw] => [
  608,
  88,
  (g, w, h) => {
    lacquer(g, w, h, { light: TONES.red.base, base: TONES.red.dark, dark: TONES.ink.dark }, 12);
    g.fillStyle = glow(g, 52, h / 2, 44, ['#fff0c099', '#fff0c000']);
    g.fillRect(6, 6, w - 12, h - 12);
    g.translate(14, 6);
    thing(order(word))(g, 76, 76);
  },
];
