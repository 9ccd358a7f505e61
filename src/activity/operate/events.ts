export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Some senders name their formwork; there is one window for all. */
    CLOSE_OPERATE_ACTIVITY_PANEL: number | undefined;
    /** Both with the `OPERATE_ACTIVITY_TYPE` of the page. */
    OPEN_OPERATE_ACTIVITY_PANEL: number;
    SELECT_DEFAULT_OR_NEWYEAR_PANEL: number;
    OPERATE_ACTIVITY_RED_BUBBLE: undefined;
    /** With the type that has begun, changed or ended; with nothing after a whole list. */
    OPERATE_ACTIVITY_STATE_CHANGE: number | undefined;
    OPERATE_ACTIVITY_VISIBLE: undefined;
  }
}
