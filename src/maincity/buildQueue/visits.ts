/*
 * Lists one visit, to `BuildVipQueueCountView`, with a single step.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'BuildVipQueueCountView', steps: ['雇佣'] }] satisfies Visit[];
