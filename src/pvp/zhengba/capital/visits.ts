/*
 * Leads the test tour to the capital's two windows; the second visit repeats the first and then
 * taps a row's button.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const gm = ['join contest'];
const CAPITAL = ['争鼎', { wait: 3000 }, '返回蜀都', { wait: 1500 }, '成都', '查看', { wait: 600 }];

export default [
  { name: 'ZhengbaCapitalInfoPanel', start, gm, steps: CAPITAL },
  { name: 'ZhengbaCapitalArmyDetailPanel', start, gm, steps: [...CAPITAL, 'gBtnLook'] },
] satisfies Visit[];
