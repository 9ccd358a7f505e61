import type { Visit } from '#test/tour/Visit';

export default [{ name: 'ActivityGiftView', steps: ['@OPEN_CAMPAIGNHALL_VIEW=8'] }] satisfies Visit[];
