/*
 * Describes the way to the trailer page and on to its next card.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'ModuleTrailerView', start: 'late', steps: ['icon:ACTIVITY_ICON > 新功能预告', 'gBtnRight'] },
] satisfies Visit[];
