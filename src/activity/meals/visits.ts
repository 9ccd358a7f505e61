import type { Visit } from '#test/tour/Visit';

export default [{ name: 'FoodActView', steps: ['@OPEN_WELFARE_HALL=23'] }] satisfies Visit[];
