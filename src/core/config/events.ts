/**
 * Types the bus data: a number for progress, none for damage.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CONFIG_DAMAGED: undefined;
    CONFIG_PROGRESS: number;
  }
}
