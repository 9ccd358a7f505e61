import type { Visit } from '#test/tour/Visit';

export default [{ name: 'DirectBuyPackPanel', steps: ['@OPEN_CAMPAIGNHALL_VIEW=17'] }] satisfies Visit[];
