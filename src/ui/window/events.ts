declare module '#core/bus/EventName' {
  interface BusData {
    /** All windows are about to close at once, which takes the questions along that were asked over them. */
    CLOSE_ALL_WINDOWS: undefined;
  }
}

export {};
