export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Dispatched by the manager, not on the bus. */
    LIMITED_TIME_STORE_UPDATE: undefined;
  }
}
