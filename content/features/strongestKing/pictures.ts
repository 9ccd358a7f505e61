/*
 * Paints the ground of the king contest and its five stage icons.
 */
import type { Pictures } from '../../features';
import * as icon from '../../pictures/pictograms';
import { medallion, podium } from '../contest/paintings';

/**
 * In the order of `KING_STAGES`; the address admits only 1 to 5, so a picture is found each time.
 */
const STAGES = [icon.hammer, icon.scroll('贤'), icon.sword, icon.helmet, icon.swords];

export default {
  frames: {
    strongestKing: { strongestKing_ground: podium(['#2a1230', '#6c2840', '#e0905a'], icon.lotus, 'king') },
  },
  addresses: [[/\/stageIcon\/king_([1-5])$/, ([, n]) => medallion(96, STAGES[Number(n) - 1])]],
} satisfies Pictures;
