/*
 * Lists a visit to each of the two draw reward pages, in a late world.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'TreasureSilverView', start: 'late', steps: ['icon:OPERATE_ACTIVITY > 转盘聚银'] },
  { name: 'WisdomGoldView', start: 'late', steps: ['icon:OPERATE_ACTIVITY > 求贤赠金'] },
] satisfies Visit[];
