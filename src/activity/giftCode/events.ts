export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the code. */
    GET_GIFT: string;
  }
}
