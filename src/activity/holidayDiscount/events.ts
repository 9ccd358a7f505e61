export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** The offers (`type`) and the number of each (`value`). */
    REQUEST_BUY_HOLIDAY_DISCOUNTS: { readonly list: readonly { readonly type: number; readonly value: number }[] };
    UPDATE_HOLIDAY_DISCOUNTS_PANEL: undefined;
    UPDATE_HOLIDAY_DISCOUNTS_TOTAL_PRICE: undefined;
  }
}
