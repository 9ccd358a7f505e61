export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Tells the server that the offer starts. From then on the player has a limited time for the reward. */
    REQUEST_DISCUSS_AWARD_OPEN: undefined;
    GOTO_DISCUSS_REQUEST_AWARD: undefined;
  }
}
