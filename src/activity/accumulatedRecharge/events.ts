export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the tier's id. */
    GET_ADD_PAY_AWARD: number;
  }
}
