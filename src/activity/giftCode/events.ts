export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the code. */
    GET_GIFT: string;
  }
}
