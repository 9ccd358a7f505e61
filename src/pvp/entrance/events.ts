export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_ARENA_ENTRANCE_PANEL: undefined;
    /** The red dot or the period of a mode may have changed. */
    PVP_MODES_UPDATE: undefined;
  }
}
