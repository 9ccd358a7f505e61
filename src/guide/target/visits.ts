import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'TaskTargetPanel', start: 'late', steps: ['@OPEN_TASK_TARGET_PANEL', 'gBtnNext'] },
] satisfies Visit[];
