/*
 * One tour visit, with a late start, that turns a page.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'TaskTargetPanel', start: 'late', steps: ['gBar', 'gBtnNext'] }] satisfies Visit[];
