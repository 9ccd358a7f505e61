/**
 * Declares the mini game's events, none of which carries data.
 */
declare module '#core/bus/EventName' {
  interface BusData {
    MINI_GAME_CLEAR: undefined;
    MINI_GAME_CLEARANCE_VIEW_CLOSE: undefined;
    MINI_GAME_NEXT_LEVEL_VIEW_CLOSE: undefined;
    MINI_GAME_START: undefined;
  }
}
