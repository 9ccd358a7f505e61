/*
 * Exports the visit to the achievements with the steps it takes.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'AchievementTabView', steps: ['gBtnTasks', '成就'] }] satisfies Visit[];
