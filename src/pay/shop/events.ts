declare module '#core/bus/EventName' {
  interface BusData {
    /** Templates, and the `MoneyType` that they give. */
    OPEN_PROP_SHOP_USE_VIEW: { list: readonly number[]; type?: number };
  }
}

export {};
