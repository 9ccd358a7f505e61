/*
 * Visits the reward window as it opens, then its second page by tapping that tab.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'LimitedTimeRewardPanel', start: 'late', steps: ['icon:LIMITED_TIME_REWARD_ICON', { wait: 600 }] },
  { name: 'the second page', start: 'late', steps: ['icon:LIMITED_TIME_REWARD_ICON', '强兵砺将', { wait: 600 }] },
] satisfies Visit[];
