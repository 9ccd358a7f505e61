/**
 * Declares a bus event that carries no data with it.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_PRODUCE_UPLEVEL_PANEL: undefined;
  }
}
