/**
 * Adds the season's events to `BusData`, so that the compiler can check what each one carries.
 * Nothing here runs; the empty export makes this a module, which `declare module` needs to extend
 * the existing types.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_ZHENGBA_SEASON_PANEL: undefined;
    OPEN_ZHENGBA_SEASON_AWARD_PANEL: undefined;
    OPEN_ZHENGBA_SEASON_FIGHT_LOG_PANEL: undefined;
    OPEN_ZHENGBA_SEASON_MEMBERS_PANEL: undefined;
    OPEN_ZHENGBA_SEASON_RANK_PANEL: undefined;
    OPEN_ZHENGBA_SEASON_SHOP_PANEL: undefined;
    SEND_ZHENGBA_SEASON_GET_SEASON_AWARD: undefined;
    /** The task's id. */
    SEND_ZHENGBA_SEASON_GET_TASK_AWARD: number;
    /** A `SignUpType`. */
    SEND_ZHENGBA_SEASON_SIGN_UP: number;
    ZHENGBA_SEASON_COMPETITION_STAGE_END: undefined;
    ZHENGBA_SEASON_MEMBER_LIST_UPDATE: undefined;
    ZHENGBA_SEASON_RANK_UPDATE: undefined;
    ZHENGBA_SEASON_REPORT_LIST_UPDATE: undefined;
  }
}
