/*
 * Lists one visit, which reaches the panel through an activity icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'DirectBuyPackPanel', steps: ['icon:ACTIVITY_ICON > 特惠直购'] }] satisfies Visit[];
