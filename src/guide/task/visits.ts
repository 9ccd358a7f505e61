/*
 * Lists views and the steps that lead to each of them, as plain data that the compiler checks
 * against Visit without changing its inferred type.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainTaskView', steps: ['gGroupNum'] },
  { name: 'DailyTaskView', steps: ['gBtnTasks', { wait: 1200 }] },
  { name: 'TaskPanel', steps: ['gBtnTasks > 任务'] },
  { name: 'DailyTaskGetRewardView', steps: ['icon:DAILY_TASK_ICON', '100'] },
  { name: 'SecondMainTaskView', start: 'late', steps: [] },
  {
    name: 'ChapterNotifyPanel',
    gm: ['set task 4'],
    steps: ['已完成', { wait: 2500 }],
  },
] satisfies Visit[];
