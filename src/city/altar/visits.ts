import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'AltarPanel', steps: ['@SHOW_ALTAR_PANEL'] },
  { name: 'with prices', start: 'late', gm: ['set freeOfferings 0'], steps: ['@SHOW_ALTAR_PANEL', '木材'] },
] satisfies Visit[];
