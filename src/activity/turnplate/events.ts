export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With a box's id. */
    OPEN_HAPPY_TURNPLATE_BOX_PANEL: number;
    OPEN_HAPPY_TURNPLATE_LOG_PANEL: undefined;
    REQUEST_HAPPY_TURNPLATE_STAGE_DRAW: { id: number };
    /** 1 for one turn, 2 for ten. */
    REQUEST_HAPPY_TURNPLATE_LOTTERY: { type: number };
    /** 1 for the player's own log, 2 for that of the server. */
    REQUEST_HAPPY_TURNPLATE_LOG: number;
    UPDATE_HAPPY_TURNPLATE_VIEW: undefined;
    /** The wheel may turn. */
    RETURN_HAPPY_TURNPLATE_LOTTERY: undefined;
    UPDATE_HAPPY_TURNPLATE_LOG_PANEL: undefined;
    UPDATE_HAPPY_TURNPLATE_BUBBLE: undefined;
  }
}
