/*
 * Supplies an icon for one item and a poster, painted from the settings in LOOK, for addresses
 * that end in activity/godOrderBg.
 */
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { book, helmet } from '../../pictures/pictograms';
import { poster } from '../pass/paintings';
import { DUSK } from '../sweep/vista';

const LOOK = { words: '进阶神将令', word: '将', heroId: 3005, sky: DUSK, sign: helmet };

export default {
  addresses: [...itemIcons({ 7731101: book('练') }), [/activity\/godOrderBg$/, () => poster(LOOK)]],
} satisfies Pictures;
