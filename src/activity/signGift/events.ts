export {};

declare module '#core/bus/EventName' {
  interface BusData {
    SIGN_IN_GIFT_UPDATE_BUBBLE: undefined;
    /** Dispatched by the manager, not on the bus. */
    SIGN_IN_GIFT_VIEW_UPDATE: undefined;
  }
}
