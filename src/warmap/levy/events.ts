declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_LEVY_PANEL: { posX: number; posY: number };
    /** @awaits merged servers */
    OPEN_MERGE_SEASON_SHOP_PANEL: undefined;
  }
}

export {};
