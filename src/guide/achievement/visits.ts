import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AchievementTabView', steps: ['@OPEN_TASK_PANEL', '成就'] }] satisfies Visit[];
