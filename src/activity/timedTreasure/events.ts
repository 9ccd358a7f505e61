/**
 * Adds an event without data to the bus's types. The empty export makes this a module, so the
 * declaration extends the existing one.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    LIMITED_TIME_TREASURE_UPDATE: undefined;
  }
}
