/*
 * Lists one visit, which opens RewardBoxView with three awards of five each.
 */
import type { Visit } from '#test/tour/Visit';

const awards = [100002, 110053, 110401].map((tid) => ({ tid, count: 5 }));

export default [
  { name: 'RewardBoxView', steps: [{ open: 'RewardBoxView', with: { awards, state: 1 } }] },
] satisfies Visit[];
