import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AddPayView', steps: ['@OPEN_CAMPAIGNHALL_VIEW=12'] }] satisfies Visit[];
