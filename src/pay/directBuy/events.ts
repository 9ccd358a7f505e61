declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the index of a pack. */
    SEND_DIRECT_BUY: number;
    UPDATE_DIRECT_BUY: undefined;
  }
}

export {};
