export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CALENDAR_STATE_UPDATE: undefined;
    /** It has come by our own clock as well: the server's news of it may arrive a moment before. */
    NEW_DAY: undefined;
    OPEN_CALENDAR_PANEL: undefined;
    SEND_GET_CALENDAR_AWARD: undefined;
  }
}
