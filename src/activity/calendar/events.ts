/**
 * Adds the calendar's events to the bus's `BusData`; none of them carries data.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CALENDAR_STATE_UPDATE: undefined;
    OPEN_CALENDAR_PANEL: undefined;
    SEND_GET_CALENDAR_AWARD: undefined;
  }
}
