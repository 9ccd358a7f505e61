/*
 * Names two tours to the entrance, by building and by event.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ArenaEntrancePanel', steps: ['building:ARENA'] },
  { name: 'all closed', start: 'new', steps: ['@OPEN_ARENA_ENTRANCE_PANEL'] },
] satisfies Visit[];
