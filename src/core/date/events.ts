export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** It has come by our own clock as well: the server's news of it may arrive a moment before. */
    NEW_DAY: undefined;
  }
}
