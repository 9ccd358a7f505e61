export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a box's id. */
    OPEN_HAPPY_TURNPLATE_BOX_PANEL: number;
    OPEN_HAPPY_TURNPLATE_LOG_PANEL: undefined;
    REQUEST_HAPPY_TURNPLATE_STAGE_DRAW: { id: number };
    /** `type` is 1 for one turn, 2 for ten. */
    REQUEST_HAPPY_TURNPLATE_LOTTERY: { type: number };
    /** Carries the log's type: 1 for the player's own wins, 2 for those of the whole server. */
    REQUEST_HAPPY_TURNPLATE_LOG: number;
    UPDATE_HAPPY_TURNPLATE_VIEW: undefined;
    /** The prizes have arrived, so the wheel can start. */
    RETURN_HAPPY_TURNPLATE_LOTTERY: undefined;
    UPDATE_HAPPY_TURNPLATE_LOG_PANEL: undefined;
    UPDATE_HAPPY_TURNPLATE_BUBBLE: undefined;
  }
}
