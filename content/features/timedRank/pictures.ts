/*
 * Looks the banner up by the skin type in the address; a type without a row gets the nameless one.
 */
import type { Pictures } from '../../features';
import { rowOf } from '../../lookUp';
import { eventBanner, type Looks } from '../events/banners';

const NAMELESS: Looks = { name: '限时排行' };

export default {
  addresses: [
    [
      /activity\/rankBg\/(\d+)$/,
      ([, skinType = '']) => [620, 220, eventBanner(rowOf('campaignHall', skinType, 'skinType') ?? NAMELESS)],
    ],
  ],
} satisfies Pictures;
