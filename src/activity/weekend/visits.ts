/*
 * Moves to weekday 6, as the hall lists the page only during the event.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'WeekendWelfareMainView', gm: ['next weekday 6'], steps: ['icon:WELFARE_ICON > 周末福利'] },
] satisfies Visit[];
