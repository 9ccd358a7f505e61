export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** A new day has begun, by the client's clock too. The server's messages about it may come a moment earlier. */
    NEW_DAY: undefined;
  }
}
