/**
 * Adds the handbook's events to the bus's types; only a claim carries data, the chapter's id.
 */
export {};

declare module '#core/bus/EventName' {
  interface BusData {
    OPEN_OVERLORD_MANUAL_VIEW: undefined;
    UPDATE_OVERLORD_MANUAL_PANEL: undefined;
    REQUEST_KING_MANUAL_DRAW: { id: number };
    VIEW_TOUCH_LEFT_ARROW: undefined;
    VIEW_TOUCH_RIGHT_ARROW: undefined;
    CLOSE_OVERLORD_MANUAL_PANEL: undefined;
  }
}
