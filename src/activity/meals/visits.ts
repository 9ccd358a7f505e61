/*
 * Tells the tour how to reach the page of the meals.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'FoodActView', steps: ['icon:WELFARE_ICON > 军中用膳'] }] satisfies Visit[];
