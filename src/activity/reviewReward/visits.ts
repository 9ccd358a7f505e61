/*
 * Lets the tour reach the review window through its icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'DiscussPanel', start: 'late', steps: ['icon:DISSCUSS_AWARD'] }] satisfies Visit[];
