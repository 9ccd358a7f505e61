import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'AffairPanel', steps: ['@OPEN_AFFAIR_PANEL'] },
  { name: 'none waits', gm: ['set affairs 0'], steps: ['@OPEN_AFFAIR_PANEL'] },
] satisfies Visit[];
