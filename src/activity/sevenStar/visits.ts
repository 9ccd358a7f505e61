/*
 * Lists one tour visit, which opens the page and waits.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'SevenStarTabView', steps: ['icon:OPEN_SERVER_ACTIVITY_ICON > 七星灯', { wait: 1500 }] },
] satisfies Visit[];
