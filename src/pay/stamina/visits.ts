import type { Visit } from '#test/tour/Visit';

export default [{ name: 'PowerBuyView', steps: ['@OPEN_POWER_BUY_VIEW'] }] satisfies Visit[];
