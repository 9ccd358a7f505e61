/**
 * Tab indexes for TaskTabPanel, whose arrays keep the same order.
 */
export const TaskTab = { DAILY: 0, TASK: 1, ACHIEVEMENT: 2 } as const;
