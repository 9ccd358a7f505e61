/*
 * Draws four chests, each 88 square, which differ only in colour: red, amber, plum and blue from
 * box_1 to box_4.
 */
import { TONES } from '../../brush/colours';
import type { Pictures } from '../../features';
import { chest } from '../../pictures/goods';
import { AMBER, BLUE, PLUM } from '../task/emblems';

export default {
  frames: {
    openServer: {
      box_1: [88, 88, chest(TONES.red)],
      box_2: [88, 88, chest(AMBER)],
      box_3: [88, 88, chest(PLUM)],
      box_4: [88, 88, chest(BLUE)],
    },
  },
} satisfies Pictures;
