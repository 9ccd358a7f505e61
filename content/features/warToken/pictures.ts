/*
 * Supplies the plaque and poster of the war token by handing its own words, hero, sky and sign to
 * the shared pass paintings.
 */
import type { Pictures } from '../../features';
import { swords } from '../../pictures/pictograms';
import { plaque, poster } from '../pass/paintings';
import { DUSK } from '../sweep/vista';

const LOOK = { words: '进阶战令', word: '战', heroId: 2001, sky: DUSK, sign: swords };

export default {
  frames: { warToken: { warToken_plaque: plaque('战') } },
  addresses: [[/activity\/kingdomWarBg$/, () => poster(LOOK)]],
} satisfies Pictures;
