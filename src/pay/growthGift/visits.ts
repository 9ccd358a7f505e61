/*
 * Tells the tour how to reach the page with the packs.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'GrowSelectPanel', steps: ['icon:ACTIVITY_ICON > 成长礼包'] }] satisfies Visit[];
