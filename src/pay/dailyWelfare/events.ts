declare module '#core/bus/EventName' {
  /** Numbers are ids of packs. */
  interface BusData {
    OPEN_DAILYWELFARE_PROP_VIEW: number;
    SEND_DAILYWELFARE_BUY: number;
    SEND_DAILYWELFARE_REC: number;
    UPDATE_DAILY_WELFARE: undefined;
  }
}

export {};
