export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** The place of the notice in the window. */
    OPEN_GAME_PLAY_NOTICE_PANEL: number | undefined;
  }
}
