/*
 * Makes the one banner of the hegemony through `headed`: a night ground, a title with a line of
 * text, then a crown and two keepers at 366, 446 and 532 of its 608 width.
 */
import type { Pictures } from '../../features';
import * as icon from '../../pictures/pictograms';
import { keeper } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { NIGHT, thing } from '../sweep/vista';

export default {
  frames: {
    hegemony: {
      hegemony_head: headed(
        [608, 170],
        NIGHT,
        ['问鼎天下', '跨服对决，三局两胜'],
        [
          [thing(icon.crown), 366, 164, 76],
          [keeper(3001), 446, 168, 146],
          [keeper(1001), 532, 168, 166],
        ],
      ),
    },
  },
} satisfies Pictures;
