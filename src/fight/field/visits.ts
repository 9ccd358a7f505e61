/*
 * Lists one visit, to FightMap, with two steps in order.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'FightMap', gm: ['fight rich'], steps: [{ until: '跳过' }, { wait: 3600 }] }] satisfies Visit[];
