export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** On the manager. */
    LIMITED_TIME_STORE_UPDATE: undefined;
  }
}
