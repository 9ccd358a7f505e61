/*
 * Leads the tour to the gift code page through the activity icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'ActivityGiftView', steps: ['icon:ACTIVITY_ICON > 礼包兑换'] }] satisfies Visit[];
