/*
 * Paints the city windows when their addresses are asked for. The digit in a banner's or
 * introduction's address picks a row of TOPICS, which supplies the sky and the pictogram, and for
 * banners the caption too.
 */
import type { Pictures } from '../../features';
import { granary, order, signet } from '../../pictures/items/things';
import type { Pictogram } from '../../pictures/pictograms';
import * as icon from '../../pictures/pictograms';
import { captioned, DAWN, ROYAL, three } from '../countryWar/paintings';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/**
 * The order is fixed by the addresses: banners use rows 1 to 5 and introductions rows 3 to 5, both
 * counted from 1.
 */
const TOPICS: readonly (readonly [string, readonly string[], Pictogram])[] = [
  ['占领村庄', DAWN, granary],
  ['讨伐名将', NIGHT, icon.helmet],
  ['宣战夺城', DUSK, icon.swords],
  ['竞选城主', ROYAL, signet('gold')],
  ['征收物资', DAWN, icon.ingots],
];

export default {
  addresses: [
    [/image\/nationWar\/cityBg$/, () => vista(546, 250, DAWN, 'city', [])],
    [/\/runForBg$/, () => three(546, 220, DAWN, [order('令'), icon.gate, signet('gold')])],
    [
      /\/manorBanner\/([1-5])$/,
      ([, n]) => {
        // The pattern admits only 1 to 5, so the row exists.
        const [words, sky, what] = TOPICS[Number(n) - 1];
        return captioned(vista(272, 208, sky, words, [[thing(what), 136, 148, 120]]), words, 136, 178, 34);
      },
    ],
    [
      /\/introductionBg\/nation_([3-5])$/,
      ([, n]) => three(546, 240, TOPICS[Number(n) - 1][1], [icon.banner('令'), TOPICS[Number(n) - 1][2], icon.gate]),
    ],
  ],
} satisfies Pictures;
