/*
 * Supplies the icon of the merit item and two paintings that share LOOK and differ in words. The
 * icon's key repeats the number in MERIT, so both must change together.
 */
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { medal, swords } from '../../pictures/pictograms';
import { heading, poster } from '../pass/paintings';
import { DUSK } from '../sweep/vista';

const LOOK = { word: '勇', heroId: 4001, sky: DUSK, sign: swords };

export default {
  addresses: [
    ...itemIcons({ 7731102: medal('勇') }),
    [/activity\/warriorsAdvanceBg$/, () => poster({ ...LOOK, words: '进阶悬赏令' })],
    [/activity\/warriorsBg$/, () => heading({ ...LOOK, words: '勇士悬赏' }, '日日悬赏 勇者得之')],
  ],
} satisfies Pictures;
