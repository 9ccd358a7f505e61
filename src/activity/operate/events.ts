export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Some senders give a formwork. It is ignored, since all formworks share one window. */
    CLOSE_OPERATE_ACTIVITY_PANEL: number | undefined;
    /** These two carry the `OPERATE_ACTIVITY_TYPE` of the page. */
    OPEN_OPERATE_ACTIVITY_PANEL: number;
    SELECT_DEFAULT_OR_NEWYEAR_PANEL: number;
    OPERATE_ACTIVITY_RED_BUBBLE: undefined;
    /** Carries the type that has started, changed or ended; undefined after a new list of all activities. */
    OPERATE_ACTIVITY_STATE_CHANGE: number | undefined;
    OPERATE_ACTIVITY_VISIBLE: undefined;
  }
}
