export {};

declare module '#core/bus/EventName' {
  interface BusData {
    DAY_DISCOUNT_LIST_UPDATE: undefined;
    DAY_DISCOUNT_UPDATE: undefined;
    /** Sent after every change, as purchases also change the order of the packs. */
    MONTHLY_LIMIT_UPDATE: undefined;
    NEW_PLAYER_DISCOUNT_LIST_UPDATE: undefined;
    NEW_PLAYER_DISCOUNT_UPDATE: undefined;
    REQUEST_DAILY_FREE_AWARD: undefined;
    REQUEST_MONTH_FREE_AWARD: undefined;
    REQUEST_WEEK_FREE_AWARD: undefined;
    UPDATE_NEW_SERVER_DISCOUNT_VIEW: undefined;
    WEEKLY_DISCOUNT_LIST_UPDATE: undefined;
    WEEKLY_DISCOUNT_UPDATE: undefined;
  }
}
