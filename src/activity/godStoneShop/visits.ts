import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodStoneShopPanel', gm: ['add prop 100031 500'], steps: ['@OPEN_WELFARE_HALL=27'] },
] satisfies Visit[];
