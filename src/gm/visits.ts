/*
 * Exports one visit as data, checked against `Visit` without widening its type.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'GmView', gm: [], steps: ['GM', '物品'] }] satisfies Visit[];
