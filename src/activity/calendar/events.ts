export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CALENDAR_STATE_UPDATE: undefined;
    OPEN_CALENDAR_PANEL: undefined;
    /** The next of the pop-ups after the start. @awaits cards, funds and welfare */
    OPEN_SPECIAL_FIRST_PAY_MAIN_VIEW: undefined;
    SEND_GET_CALENDAR_AWARD: undefined;
  }
}
