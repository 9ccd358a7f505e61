import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'MainTaskView', steps: ['gGroupNum'] },
  { name: 'DailyTaskView', steps: ['gBtnTasks', { wait: 1200 }] },
  { name: 'TaskPanel', steps: ['@OPEN_TASK_PANEL=1'] },
  { name: 'DailyTaskGetRewardView', steps: ['@OPEN_DAILY_TASK_VIEW', '100'] },
  { name: 'SecondMainTaskView', start: 'late', steps: [] },
  { name: 'ChapterNotifyPanel', start: 'late', gm: ['set task 4'], steps: ['@GET_MAIN_TASK_RAWARD', { wait: 2500 }] },
] satisfies Visit[];
