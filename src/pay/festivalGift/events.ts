export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Each on its manager. */
    FESTIVAL_GIFT_UPDATE_VIEW: undefined;
    PREFERENTIAL_GIFT_GIFT_UPDATE_VIEW: undefined;
  }
}
