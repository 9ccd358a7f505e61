/*
 * Lists the tour's walks through the bag, each a row of steps that begins at `gBtnBag`.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'BagView', steps: ['gBtnBag', '武将', '装备', '其他', '龙魂', '神装'] },
  { name: 'god equipment', steps: ['gBtnBag', '龙魂', '神装', '一键出售'] },
  { name: 'equipment', steps: ['gBtnBag', '装备', '+45'] },
  { name: 'chests', steps: ['gBtnBag', 'x15', '使用', { until: '点击任意处继续' }] },
] satisfies Visit[];
