import { EventName } from '#core/bus/EventName';
import { AchievementManager } from '../../achievement/AchievementManager';
import { TaskManager } from '../TaskManager';

/** The events that can change the result of `taskWindowWaits`. */
export const DOT_EVENTS = [
  EventName.DAILY_TASK_BUBBLE_UPDATE,
  EventName.MAIN_TASK_BUBBLE_UPDATE,
  EventName.ACHIEVEMENT_BUBBLE_UPDATE,
  EventName.MAIN_CITY_UPGRADE_LEVEL,
] as const;

/** For each `TaskTab` whether it has something to claim. */
export function tabsThatWait(): boolean[] {
  const tasks = TaskManager.getInstance();
  return [
    tasks.checkDayilyBubble(),
    tasks.checkTaskRedBubble(),
    AchievementManager.getInstance().checkAchievementBubble(),
  ];
}

export const taskWindowWaits = (): boolean => tabsThatWait().includes(true);
