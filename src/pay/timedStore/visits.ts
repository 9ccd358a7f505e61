/*
 * Tells the tour how to reach the timed store's page.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedTimeStorePanel', gm: ['pay 35 1'], steps: ['点击任意处继续', 'icon:OPERATE_ACTIVITY > 限时商店'] },
] satisfies Visit[];
