/*
 * Lists the tour's visits to the VIP windows, with the commands and taps leading there.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'VipPanel', gm: ['set vip 5'], steps: ['gGroupVip', 'gBtnRight', { wait: 400 }] },
  { name: 'SuperVipPanel', gm: ['set vip 5'], steps: ['gBtnVip'] },
  { name: 'the highest level', gm: ['set vip 15'], steps: ['gGroupVip'] },
] satisfies Visit[];
