/**
 * Adds the event for the pass's dot to the bus's map.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CHECK_GOD_HERO_ORDER_RED_BUBBLE: undefined;
  }
}
