export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the tier's id. */
    ACT_DAILY_FIRST_PAY_GET_AWARD: number;
    /** The server has sent other tiers. */
    DAILY_FIRST_PAY_FIRST_SEND_UPDATE: undefined;
    /** Offers this window as the last of those that open after a login. */
    OPEN_DAILY_PAY_OR_DIRST_PAY_PANEL: undefined;
    OPEN_DAILY_FIRST_PAY_PANEL: undefined;
    UPDATE_ACT_DAILY_AWARD_STATE: undefined;
  }
}
