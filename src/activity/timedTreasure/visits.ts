/*
 * Names the one visit to the treasure page and the step that opens it.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'LimitedTimeTreasureView', steps: ['icon:OPERATE_ACTIVITY > 限时宝藏'] }] satisfies Visit[];
