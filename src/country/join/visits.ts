/*
 * Describes how a tour reaches two windows, where the second continues the steps of the first.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const CHOICE = ['gBtnCampSystem', 'gImgIcon3'];

export default [
  { name: 'ChooseCountryPanel', start, gm: ['leave nation'], steps: CHOICE },
  { name: 'CoutryTipPanel', start, gm: ['leave nation'], steps: [...CHOICE, '加入蜀国'] },
] satisfies Visit[];
