/*
 * Gives the tour one visit, which reaches the window through its building.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'WareHousePanel', steps: ['building:STORE > gBtnEnter'] }] satisfies Visit[];
