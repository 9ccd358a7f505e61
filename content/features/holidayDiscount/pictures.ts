/*
 * Supplies a single picture, a red badge of 52 by 28 pixels reading 超值.
 */
import { TONES } from '../../brush/colours';
import type { Pictures } from '../../features';
import { badge } from '../../pictures/marks';

export default {
  frames: { holidayDiscount: { discount_super: [52, 28, badge('超值', TONES.red)] } },
} satisfies Pictures;
