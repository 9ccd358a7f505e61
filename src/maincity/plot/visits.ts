/*
 * Reaches the window on the tour through plot 104.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'ResBuildSelectView', steps: ['plot:104'] }] satisfies Visit[];
