/*
 * Paints the podium behind the army contest, with a shield that bears 军.
 */
import type { Pictures } from '../../features';
import * as icon from '../../pictures/pictograms';
import { podium } from '../contest/paintings';

export default {
  addresses: [[/\/armyBg$/, () => podium(['#101a2c', '#28405a', '#8fa8a0'], icon.shield('军'), 'army')]],
} satisfies Pictures;
