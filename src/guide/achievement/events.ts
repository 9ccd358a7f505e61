import type { AchievementVo } from './AchievementVo';

declare module '#core/bus/EventName' {
  interface BusData {
    ACHIEVEMENT_BUBBLE_UPDATE: undefined;
    /** Carries the achievement that was claimed. */
    ACHIEVEMENT_GET_AWARD_SUCCESS: AchievementVo;
    ACHIEVEMENT_REACH: AchievementVo;
    ACHIEVEMENT_UPDATE: undefined;
    ACHIEVEMENT_UPDATE_SINGLE: AchievementVo;
    /** Carries the series (`type`). */
    SEND_ACHIEVEMENT_TAKE_AWARD: number;
  }
}
