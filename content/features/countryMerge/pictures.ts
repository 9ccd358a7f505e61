/*
 * Paints two captioned backgrounds of 600 by 320, one with a single figure before a dusk view and
 * one with three signs. Each is made by a function, so nothing is drawn until its address is asked
 * for.
 */
import type { Pictures } from '../../features';
import * as icon from '../../pictures/pictograms';
import { captioned, person, ROYAL, three } from '../countryWar/paintings';
import { DUSK, vista } from '../sweep/vista';

export default {
  addresses: [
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
