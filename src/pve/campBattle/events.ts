/**
 * Adds the camp battles' events to `BusData`. The empty export makes this a module, so the
 * declaration extends the existing interface.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_CAMP_BATTLE_PANEL: undefined;
    /** Carries the camp. */
    OPEN_CAMP_BATTLE_DUP_PANEL: number;
    OPEN_CAMP_BATTLE_RANK_PANEL: undefined;
    OPEN_CAMP_BATTLE_STAGE_AWARD_PANEL: undefined;
    CLOSE_CAMP_BATTLE_STAGE_AWARD_PANEL: undefined;
    CAMP_BATTLE_INFO_UPDATE: undefined;
    CAMP_BATTLE_TIMES_UPDATE: undefined;
    CAMP_BATTLE_RANK_UPDATE: undefined;
    CAMP_BATTLE_STAGE_AWARD_UPDATE: undefined;
  }
}
