/**
 * Adds the pass's update event, which carries no data, to the bus. The empty export makes this a
 * module, so the declaration extends the existing one.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    UPDATE_SEASON_ORDER_TASK: undefined;
  }
}
