/*
 * Tells the tour to reach the page through the activity icon and its entry 累充豪礼.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AddPayView', steps: ['icon:ACTIVITY_ICON > 累充豪礼'] }] satisfies Visit[];
