/*
 * Paints the trailer cards and their arrows. A card's address ends in a number that picks a motif
 * and a sky from CARDS, and the left arrow is the right one flipped.
 */
import { flipped } from '../../brush/flipped';
import type { Pictures } from '../../features';
import { slips, tiger } from '../../pictures/items/things';
import { chevron } from '../../pictures/marks';
import { dragon, helmet, lotus } from '../../pictures/pictograms';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

const SPRING = ['#14241e', '#35604a', '#a8b878'];
const BLOSSOM = ['#2c1428', '#7a3458', '#e8a0a0'];
const CARDS = [
  [slips, SPRING],
  [lotus, BLOSSOM],
  [tiger, SPRING],
  [dragon, NIGHT],
  [helmet, DUSK],
] as const;

export default {
  frames: { moduleTrailer: { arrow_left: [60, 76, flipped(chevron)], arrow_right: [60, 76, chevron] } },
  addresses: [
    [/guide\/trailerBg$/, () => vista(626, 850, NIGHT, 'trailers', [])],
    [
      /guide\/trailerCard\/(\d+)$/,
      ([, n]) => {
        // Card numbers start at 1, so n must be 1 to 5; for another number there is no entry and
        // the destructuring throws.
        const [motif, sky] = CARDS[Number(n) - 1]!;
        return vista(396, 380, sky, `trailer ${n}`, [[thing(motif), 198, 290, 230]]);
      },
    ],
  ],
} satisfies Pictures;
