/*
 * Opens the event's window in a late and a middle game.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'KingsComePanel', start: 'late', steps: ['icon:KINGS_COME'] },
  { name: 'with tasks left', start: 'middle', steps: ['icon:KINGS_COME'] },
] satisfies Visit[];
