import type { Visit } from '#test/tour/Visit';

export default [{ name: 'GodStoneShopPanel', start: 'late', steps: ['@OPEN_WELFARE_HALL=27'] }] satisfies Visit[];
