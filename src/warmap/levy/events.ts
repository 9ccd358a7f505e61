declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_LEVY_PANEL: { posX: number; posY: number };
    /** Sent by `WarfareManager`, not on the bus. */
    MAP_LEVY_LIST_UPDATE: undefined;
    MAP_LEVY_LIST_SEND: undefined;
    /** `levyType` 0 is the ordinary levy. */
    MAP_LEVY_SEND: { posX: number; posY: number; levyType: number };
  }
}

export {};
