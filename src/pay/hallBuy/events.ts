declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the index of a good. */
    BUY_GOOD: number;
  }
}

export {};
