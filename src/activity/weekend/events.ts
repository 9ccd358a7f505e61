/**
 * Types the weekend's events for the bus; they carry no data.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    REQUEST_WEEKEND_WEFARE_DRAW: undefined;
    UPDATE_WEEKEND_WELFARE_MAIN_VIEW: undefined;
  }
}
