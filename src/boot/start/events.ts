/**
 * Adds events to the bus's BusData by declaration merging. The type undefined marks an event that
 * is sent without data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    CHECK_GAME_START: undefined;
    CHECK_LOAD_MUST_RES: undefined;
    CLEAR_GAME: undefined;
    CLOSE_START_VIEW: undefined;
    GAME_PAUSE: undefined;
    GAME_RESUME: undefined;
    HIDE_CITY_MAP: undefined;
    LEAVE_WARFARE_MAP: undefined;
    PLAY_MINIGAME_COMPLETE: undefined;
    START_GAME_VIEW: undefined;
    WX_THMJS_COMPLETE: undefined;
  }
}
