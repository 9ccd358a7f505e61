declare module '#core/bus/EventName' {
  interface BusData {
    /** Sent before all windows are closed. Open questions close as well. */
    CLOSE_ALL_WINDOWS: undefined;
  }
}

export {};
