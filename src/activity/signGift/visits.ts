import type { Visit } from '#test/tour/Visit';

export default [{ name: 'SignInGiftPanel', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=9'] }] satisfies Visit[];
