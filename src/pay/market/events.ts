/**
 * Adds the market's events to the bus, none carrying data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_RANDOM_SHOP_PANEL: undefined;
    OPEN_RANDOM_SHOP_PANEL: undefined;
    RANDOM_SHOP_INFO_UPDATE: undefined;
  }
}

export {};
