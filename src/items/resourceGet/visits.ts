/*
 * Lists one visit, to the resource window, with two steps there.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'ResourceGetPanel', steps: ['gGroupWood', '铜钱'] }] satisfies Visit[];
