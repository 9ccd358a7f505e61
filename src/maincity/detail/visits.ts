/*
 * Builds one tour visit per building, each with a single step such as `building:FORGE >
 * gBtnDetail`.
 */
import type { Visit } from '#test/tour/Visit';

const BUILDINGS = ['MAINCITY', 'FORGE', 'SCIENCE', 'ALTAR', 'WALL', 'STORE', 'CAMP', 'PRODUCE_FOOD'];

export default [
  ...BUILDINGS.map((building) => ({ name: `levels of ${building}`, steps: [`building:${building} > gBtnDetail`] })),
] satisfies Visit[];
