/*
 * One tour visit: 135 minutes away, then a wait for the heroes' experience.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'OutLinePanel', gm: ['away minutes 135'], steps: [{ until: '武将经验' }] }] satisfies Visit[];
