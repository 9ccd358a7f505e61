/**
 * Adds the two claim events to the bus, without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    GET_MONTH_CARD_AWARD: undefined;
    GET_SENIOR_AWARD: undefined;
  }
}

export {};
