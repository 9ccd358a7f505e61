import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ModuleTrailerView', start: 'late', steps: ['@OPEN_CAMPAIGNHALL_VIEW=18', 'gBtnRight'] },
] satisfies Visit[];
