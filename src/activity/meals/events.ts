export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the meal's id. */
    REQ_GET_FOOD_AWARD: number;
  }
}
