import type { ChapterNotifyCfgVo } from './chapter/ChapterNotifyManager';
import type { SideTaskVo } from './SideTaskVo';

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_DAILY_TASK_VIEW: undefined;
    CLOSE_TASK_PANEL: undefined;
    DAILY_TASK_BUBBLE_UPDATE: undefined;
    /** Carries the id of a daily task. */
    GET_DAILY_COMPLETE_REWARD: number;
    /** Carries the liveness that the box takes. */
    GET_DAILY_TASK_RAWARD: number;
    GET_MAIN_TASK_RAWARD: undefined;
    HIDE_MAIN_TASK_VIEW_SIDE_TASK: undefined;
    MAIN_TASK_BUBBLE_UPDATE: undefined;
    MAIN_TASK_CHANGED: undefined;
    MAIN_TASK_INIT: undefined;
    MAIN_TASK_INIT_COMPLETE: undefined;
    OPEN_CHAPTER_NOTIFY_PANEL: ChapterNotifyCfgVo;
    /** Carries the liveness that the box takes. */
    OPEN_DAILY_TASK_GET_REWARD_VIEW: number;
    OPEN_DAILY_TASK_VIEW: undefined;
    /** Carries a `TaskTab`, or nothing. */
    OPEN_TASK_PANEL: number | undefined;
    SEND_GET_SIDE_TASK_REWARD: number;
    SIDE_TASK_GET_REWARD_SUCCESS: SideTaskVo;
    SIDE_TASK_SINGLE_CAN_GET: SideTaskVo;
    /** Carries true if the open task bar now covers what is above it. */
    SIDE_TASKS_UNFOLDED: boolean;
    SIDE_TASK_UPDATE_INFO: undefined;
    SIDE_TASK_UPDATE_SINGLE: SideTaskVo;
  }
}
