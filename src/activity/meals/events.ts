export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With the meal's id. */
    REQ_GET_FOOD_AWARD: number;
  }
}
