/**
 * Types the bus event CALL_GIFT_UPDATE, which is sent without data.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CALL_GIFT_UPDATE: undefined;
  }
}
