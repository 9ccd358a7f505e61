/*
 * Supplies the pass's level sign as a named frame and its background by address, which
 * lordlyPainting composes from the words, hero, sky and sign given here.
 */
import type { Pictures } from '../../features';
import { order } from '../../pictures/items/things';
import { shield } from '../../pictures/pictograms';
import { DUSK, thing } from '../sweep/vista';
import { lordlyPainting } from './painting';

const CAO_CAO = 1001;

export default {
  frames: { overlordPass: { overlordPass_level: [100, 100, thing(shield(''))] } },
  addresses: [
    [
      /activity\/overlordBg$/,
      () => lordlyPainting({ words: '霸主令', heroId: CAO_CAO, sky: DUSK, sign: thing(order('霸')) }),
    ],
  ],
} satisfies Pictures;
