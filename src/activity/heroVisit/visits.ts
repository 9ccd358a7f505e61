import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodHeroVisitPanel', start: 'late', steps: ['@OPEN_OPERATE_ACTIVITY_PANEL=31'] },
] satisfies Visit[];
