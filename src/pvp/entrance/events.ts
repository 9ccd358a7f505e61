export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_ARENA_ENTRANCE_PANEL: undefined;
    /** A mode's dot or period may have changed. */
    PVP_MODES_UPDATE: undefined;
  }
}
