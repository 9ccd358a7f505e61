export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Tells the feature with this `ComBuyTimesType` to buy attempts from the server. */
    TO_SEND_COM_BUY_TIME: { type: number; times: number };
  }
}
