/**
 * Adds to the typed event bus an event without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_RECHARGE_VIEW: undefined;
  }
}
