import type { ChapterNotifyCfgVo } from './chapter/ChapterNotifyManager';
import type { SideTaskVo } from './SideTaskVo';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_DAILY_TASK_VIEW: undefined;
    CLOSE_TASK_PANEL: undefined;
    DAILY_TASK_BUBBLE_UPDATE: undefined;
    /** The id of a daily task. */
    GET_DAILY_COMPLETE_REWARD: number;
    /** The liveness of a box. */
    GET_DAILY_TASK_RAWARD: number;
    GET_MAIN_TASK_RAWARD: undefined;
    HIDE_MAIN_TASK_VIEW_SIDE_TASK: undefined;
    MAIN_TASK_BUBBLE_UPDATE: undefined;
    MAIN_TASK_CHANGED: undefined;
    MAIN_TASK_INIT: undefined;
    MAIN_TASK_INIT_COMPLETE: undefined;
    OPEN_CHAPTER_NOTIFY_PANEL: ChapterNotifyCfgVo;
    /** The liveness of a box. */
    OPEN_DAILY_TASK_GET_REWARD_VIEW: number;
    OPEN_DAILY_TASK_VIEW: undefined;
    /** May carry a `TaskTab`. */
    OPEN_TASK_PANEL: number | undefined;
    SEND_GET_SIDE_TASK_REWARD: number;
    SIDE_TASK_GET_REWARD_SUCCESS: SideTaskVo;
    SIDE_TASK_SINGLE_CAN_GET: SideTaskVo;
    /** Whether the task bar now lies over what stands above it. */
    SIDE_TASKS_UNFOLDED: boolean;
    SIDE_TASK_UPDATE_INFO: undefined;
    SIDE_TASK_UPDATE_SINGLE: SideTaskVo;
  }
}
