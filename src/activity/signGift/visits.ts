/*
 * Lists one visit, which reaches the panel through the activity icon.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'SignInGiftPanel', steps: ['icon:OPERATE_ACTIVITY > 签到有礼'] }] satisfies Visit[];
