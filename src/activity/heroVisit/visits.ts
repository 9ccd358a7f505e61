/*
 * Tells the test tour how to reach the page.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GodHeroVisitPanel', start: 'late', steps: ['icon:GOD_HERO_COMING > 神将来访'] },
] satisfies Visit[];
