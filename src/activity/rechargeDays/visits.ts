import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AccumulateDaysGiftPanel', steps: ['@OPEN_WELFARE_HALL=26'] }] satisfies Visit[];
