export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Starts the time in which the reward can be had. */
    REQUEST_DISCUSS_AWARD_OPEN: undefined;
    GOTO_DISCUSS_REQUEST_AWARD: undefined;
  }
}
