export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Dispatched by the managers, not on the bus. */
    FESTIVAL_GIFT_UPDATE_VIEW: undefined;
    PREFERENTIAL_GIFT_GIFT_UPDATE_VIEW: undefined;
  }
}
