/*
 * Paints the kingdom contest's ground and its stage icons, with the medallion borrowed from the
 * contests.
 */
import type { Pictures } from '../../features';
import { granary } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { medallion } from '../contest/paintings';
import { ROYAL } from '../countryWar/paintings';
import { vista } from '../sweep/vista';

/**
 * Follows the order of KINGDOM_STAGES, so both lists must change together; kingdom_1 is the
 * hammer.
 */
const STAGES = [icon.hammer, icon.helmet, icon.friends, granary, icon.swords];

export default {
  addresses: [
    [/\/strongestBg$/, () => vista(600, 280, ROYAL, 'kingdom', [])],
    [/\/stageIcon\/kingdom_([1-5])$/, ([, n]) => medallion(96, STAGES[Number(n) - 1])],
  ],
} satisfies Pictures;
