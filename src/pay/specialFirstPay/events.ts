export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the pack's id. */
    OPEN_SPECIAL_FIRST_PAY_AWARD_PANEL: number;
    /** Offers this window as the first of those that open after a login. Only the calendar's gift comes before it. */
    OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW: undefined;
    UPDATE_SPECIAL_FIRST_PAY_MAIN_VIEW: undefined;
  }
}
