export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_SEASON_FIRST_PAY_DRAW: undefined;
    UPDATE_SEASON_FIRST_PAY_VIEW: undefined;
    REQUEST_SEASON_LOGIN_AWARD: { day: number };
    UPDATE_SEASON_LOGIN_VIEW: undefined;
    UPDATE_SEASON_PREFERENCE_VIEW: undefined;
    UPDATE_SEASON_RETURN_VIEW: undefined;
    /** The ranking has arrived. */
    GET_SEASON_SUPER_RICH_RANK_ITEM: undefined;
    /** Carries a box's id. */
    OPEN_SEASON_SUPER_RICH_RANK_GET_REWARD_VIEW: number;
    OPEN_SEASON_SUPER_RICH_RANK_AWARD_PANEL: undefined;
    REQUEST_SEASON_SUPER_RICH_RANK_DRAW: { index: number };
    REQUEST_SEASON_SUPER_RICH_RANK_LIST: undefined;
    /** `isShowName` is 1 to show the player's name. */
    SEASON_SUPER_RICH_RANK_IS_SHOW_NAME: { isShowName: number };
    /** The player's score has changed, or he has opened a box. */
    UPDATE_SEASON_SUPER_RICH_RANK_AWARD_PANEL: undefined;
  }
}
