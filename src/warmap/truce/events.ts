/**
 * Adds the event for the truce panel, which carries no data, to the typed events of the bus.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_MAP_TRUCE_TOKEN_PANEL: undefined;
  }
}

/**
 * Makes this a module, without which the block above would declare the bus module instead of
 * extending it.
 */
export {};
