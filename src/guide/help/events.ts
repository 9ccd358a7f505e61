declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the article; without one the titles are listed. */
    OPEN_HELP_CENTER: number | undefined;
  }
}
