import { EventName } from '#core/bus/EventName';
import { AchievementManager } from '../../achievement/AchievementManager';
import { TaskManager } from '../TaskManager';

/** After each of these the answer of `taskWindowWaits` may be another. */
export const DOT_EVENTS = [
  EventName.DAILY_TASK_BUBBLE_UPDATE,
  EventName.MAIN_TASK_BUBBLE_UPDATE,
  EventName.ACHIEVEMENT_BUBBLE_UPDATE,
  EventName.MAIN_CITY_UPGRADE_LEVEL,
] as const;

/** Whether something can be claimed, by `TaskTab`. */
export function tabsThatWait(): boolean[] {
  const tasks = TaskManager.getInstance();
  return [
    tasks.checkDayilyBubble(),
    tasks.checkTaskRedBubble(),
    AchievementManager.getInstance().checkAchievementBubble(),
  ];
}

export const taskWindowWaits = (): boolean => tabsThatWait().includes(true);
