declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries an article's id. Without one, the titles are listed. */
    OPEN_HELP_CENTER: number | undefined;
  }
}
