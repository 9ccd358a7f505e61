/*
 * Reaches the newcomer window on the tour through gGroupBuff.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'NewcomerTipsView', steps: ['gGroupBuff'] }] satisfies Visit[];
