/*
 * Makes the pictures for treasure cells and suits. The cells take their shapes from the first suit
 * of the forge catalogue, and the numbers in the frame names are positions counted from 1. Both
 * lists hold pairs of name and picture, which are merged into the frame table at the end.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD_LIGHT, TONES } from '../../brush/colours';
import { lacquer, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { shadow } from '../../pictures/emptyCell';
import { hundred } from '../../pictures/goods';
import { thingNamed } from '../../pictures/items/byName';
import * as mark from '../../pictures/marks';
import { shape } from '../../pictures/pictograms';
import { SUITS } from '../forge/catalogue';

const NUMERALS = [...'一二三四'];

const locked =
  (thing: Draw): Draw =>
  (g, w, h) => {
    // The saved state confines the 0.35 opacity to the shadow. The lock after it is drawn at full
    // strength, centred by moving left 15, half its width.
    g.save();
    g.globalAlpha = 0.35;
    shadow(thing)(g, w, h);
    g.restore();
    g.translate(w / 2 - 15, 14);
    mark.lock(g, 30, 38);
  };

const ribbon =
  (text: string): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, TONES.red, 5);
    // Writes the text downwards, one character every 30: three characters stand at 25, 55 and 85
    // in the ribbon of height 110.
    for (const [at, sign] of [...text].entries()) write(g, sign, w / 2, 25 + 30 * at, 22, { fill: GOLD_LIGHT });
  };

/**
 * Both cell types share the locked picture, while an open one is made for type 2 alone.
 */
const cells = SUITS[0].things.flatMap((name, at): [string, Made][] => {
  const thing = hundred(thingNamed(name)!);
  return [
    [`treasure_type2_${at + 1}`, [80, 80, shadow(thing)]],
    [`treasure_type2_${at + 1}_lock`, [80, 80, locked(thing)]],
    [`treasure_type1_${at + 1}_lock`, [80, 80, locked(thing)]],
  ];
});

const suits = NUMERALS.flatMap((numeral, at): [string, Made][] => [
  [`in_suit_${at + 1}`, [56, 26, mark.badge(`套${numeral}`, TONES.red)]],
  [`replace_suit_bg_${at + 1}`, [34, 110, ribbon(`第${numeral}套`)]],
]);

export default {
  frames: {
    treasure: {
      plus: [36, 36, hundred(shape('jade', 'M38 8h24v30h30v24H62v30H38V62H8V38h30z'))],
      ...Object.fromEntries([...cells, ...suits]),
    },
  },
} satisfies Pictures;
