/*
 * Each entry names a tip and the steps that lead to it, starting with the bag button.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GoodsTips', steps: ['gBtnBag', 'x15'] },
  { name: 'DebrisTips', steps: ['gBtnBag', '武将', '23/10'] },
  { name: 'debris of a hero', steps: ['gBtnBag', '武将', '41/40'] },
] satisfies Visit[];
