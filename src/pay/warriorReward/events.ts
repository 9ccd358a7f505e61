/**
 * Adds an event without data to `BusData`; the empty export makes this a module, so the
 * declaration extends the bus's types.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    CHECK_WARRIORS_REWARD_RED_BUBBLE: undefined;
  }
}
