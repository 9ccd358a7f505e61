declare module '#core/bus/EventName' {
  interface BusData {
    /** With the index of a good. */
    BUY_GOOD: number;
  }
}

export {};
