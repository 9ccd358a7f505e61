import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ArenaEntrancePanel', steps: ['building:ARENA'] },
  { name: 'all closed', start: 'new', steps: ['building:ARENA'] },
] satisfies Visit[];
