export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Offers and how many of each. */
    REQUEST_BUY_HOLIDAY_DISCOUNTS: { readonly list: readonly { readonly type: number; readonly value: number }[] };
    UPDATE_HOLIDAY_DISCOUNTS_PANEL: undefined;
    UPDATE_HOLIDAY_DISCOUNTS_TOTAL_PRICE: undefined;
  }
}
