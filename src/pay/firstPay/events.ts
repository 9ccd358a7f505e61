/**
 * Types the data of the two bus events for payment gifts.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    ACT_FRIST_OR_TOTOAL_PAY_GET_AWARD: { type: number; day: number };
    OPEN_FIRST_PAY_VIEW: undefined;
  }
}

export {};
