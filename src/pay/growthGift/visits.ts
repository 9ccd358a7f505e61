import type { Visit } from '#test/tour/Visit';

export default [{ name: 'GrowSelectPanel', steps: ['@OPEN_CAMPAIGNHALL_VIEW=29'] }] satisfies Visit[];
