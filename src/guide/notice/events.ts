declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the id of the notice to claim. */
    FUNCTION_NOTICE_GET: number;
    FUNCTION_NOTICE_GET_SUCCESS: undefined;
    FUNCTION_NOTICE_INFO_INIT: undefined;
    /** Carries the ids of the notices whose state has changed. */
    FUNCTION_NOTICE_UPDATE: readonly number[];
    OPEN_FUNCTION_NOTICE_PANEL: undefined;
  }
}
