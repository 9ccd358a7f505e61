export {};

declare module '#core/bus/EventName' {
  interface BusData {
    SIGN_IN_GIFT_UPDATE_BUBBLE: undefined;
    /** On the manager. */
    SIGN_IN_GIFT_VIEW_UPDATE: undefined;
  }
}
