import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'BagView', steps: ['@OPEN_BAG_VIEW', '武将', '装备', '其他', '龙魂', '神装'] },
  { name: 'god equipment', steps: ['@OPEN_BAG_VIEW', '龙魂', '神装', '一键出售'] },
  { name: 'equipment', steps: ['@OPEN_BAG_VIEW', '装备', '+45'] },
  { name: 'chests', steps: ['@OPEN_BAG_VIEW', 'x15', '使用', { until: '点击任意处继续' }] },
] satisfies Visit[];
