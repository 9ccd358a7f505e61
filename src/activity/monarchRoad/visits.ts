/*
 * Lists the steps that lead to the event's page and to its box.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MonarchRoadView', start: 'late', steps: ['icon:MONARCH', { wait: 800 }] },
  { name: 'MonarchRoadBox', start: 'late', steps: ['icon:MONARCH', '166,529'] },
] satisfies Visit[];
