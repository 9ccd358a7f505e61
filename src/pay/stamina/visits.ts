/*
 * Gives a tour the one tap that opens the window for marching orders.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'PowerBuyView', steps: ['gAddPower'] }] satisfies Visit[];
