/*
 * Gives the test tour the taps that lead to SalesView.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'SalesView', steps: ['gBtnBag', '装备', '+45', 'gBtnSell'] }] satisfies Visit[];
