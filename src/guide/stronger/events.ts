declare module '#core/bus/EventName' {
  interface BusData {
    CLOSE_STRONGER_PANEL: undefined;
    /** May carry the page. */
    OPEN_STRONGER_PANEL: number | undefined;
  }
}
