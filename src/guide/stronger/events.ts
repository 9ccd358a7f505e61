declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_STRONGER_PANEL: undefined;
    /** Carries a page, or nothing. */
    OPEN_STRONGER_PANEL: number | undefined;
  }
}
