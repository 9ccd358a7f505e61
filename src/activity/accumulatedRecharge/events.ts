export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the tier's id. */
    GET_ADD_PAY_AWARD: number;
  }
}
