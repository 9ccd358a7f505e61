import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedTimeRewardPanel', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=731', { wait: 600 }] },
  { name: 'the second page', start: 'late', steps: ['@RIGHT_TOP_ICON_CLICK=731', '强兵砺将', { wait: 600 }] },
] satisfies Visit[];
