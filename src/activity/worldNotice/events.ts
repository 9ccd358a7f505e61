export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the index of the notice. */
    OPEN_GAME_PLAY_NOTICE_PANEL: number | undefined;
  }
}
