export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** The mode of that `ComBuyTimesType` asks the server for so many attempts. */
    TO_SEND_COM_BUY_TIME: { type: number; times: number };
  }
}
