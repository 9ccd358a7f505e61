/*
 * Describes a tour visit that starts a fight, then waits.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'skills', gm: ['fight skill 1006 1007 1009 1010'], steps: [{ until: '跳过' }, { wait: 5700 }] },
] satisfies Visit[];
