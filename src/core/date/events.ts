export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** A new day has begun on the client's clock. The server's messages about it may have come a moment earlier. */
    NEW_DAY: undefined;
  }
}
