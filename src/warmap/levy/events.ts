declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_LEVY_PANEL: { posX: number; posY: number };
  }
}

export {};
