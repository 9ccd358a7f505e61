declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_LEVY_PANEL: { posX: number; posY: number };
    /** With one of `PropShopType`. @awaits shops */
    OPEN_PROPSHOP_VIEW: number | undefined;
    /** @awaits merged servers */
    OPEN_MERGE_SEASON_SHOP_PANEL: undefined;
  }
}

export {};
