export {};

declare module '#core/bus/EventName' {
  interface BusData {
    MERGE_SEASON_INFO_UPDATE: undefined;
    /** Carries the `GoalKind`. */
    MERGE_SEASON_GOAL_UPDATE: number;
    MERGE_SEASON_RANK_UPDATE: undefined;
    MERGE_SEASON_CAMP_RANK_UPDATE: undefined;
    MERGE_SEASON_CALENDAR_RANK_UPDATE: undefined;
    OPEN_MERGE_SEASON_SHOP_PANEL: undefined;
    /** Carries the type of an entry, or nothing. */
    OPEN_MERGE_SEASON_CALENDAR_PANEL: number | undefined;
    /** Carries the type of a ranking's entry. */
    OPEN_MERGE_SEASON_CALENDAR_RANK_AWARD_PANEL: number;
  }
}
