/*
 * Tells the tour how to reach the recharge reward page.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedAccPanel', gm: ['pay 1 30'], steps: ['点击任意处继续', 'icon:OPERATE_ACTIVITY > 累充豪礼'] },
] satisfies Visit[];
