/**
 * Adds the event of a changed income, which carries no data, to the bus's types. The empty export
 * makes this a module, so the declaration extends the existing one.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    UPDATE_LOOP_AWARD_INFO: undefined;
  }
}
