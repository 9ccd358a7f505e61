import type { AchievementVo } from './AchievementVo';

declare module '#core/bus/EventName' {
  interface BusData {
    ACHIEVEMENT_BUBBLE_UPDATE: undefined;
    /** The achievement that was claimed. */
    ACHIEVEMENT_GET_AWARD_SUCCESS: AchievementVo;
    ACHIEVEMENT_REACH: AchievementVo;
    ACHIEVEMENT_UPDATE: undefined;
    ACHIEVEMENT_UPDATE_SINGLE: AchievementVo;
    /** The series. */
    SEND_ACHIEVEMENT_TAKE_AWARD: number;
  }
}
