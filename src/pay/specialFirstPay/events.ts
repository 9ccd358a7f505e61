export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the pack's id. */
    OPEN_SPECIAL_FIRST_PAY_AWARD_PANEL: number;
    /** The first of the windows that greet the player, behind the calendar's gift. */
    OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW: undefined;
    UPDATE_SPECIAL_FIRST_PAY_MAIN_VIEW: undefined;
  }
}
