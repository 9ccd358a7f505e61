import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'TreasureSilverView', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=21'] },
  { name: 'WisdomGoldView', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=22'] },
] satisfies Visit[];
