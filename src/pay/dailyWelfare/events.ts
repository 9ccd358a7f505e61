declare module '#core/bus/EventName' {
  /** A number is the id of a pack. */
  interface BusData {
    OPEN_DAILYWELFARE_PROP_VIEW: number;
    SEND_DAILYWELFARE_BUY: number;
    SEND_DAILYWELFARE_REC: number;
    UPDATE_DAILY_WELFARE: undefined;
  }
}

export {};
