declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the id of the preview whose award was claimed. */
    MODULE_TRAILER_GET_AWARD_UPDATE: number;
    MODULE_TRAILER_HAS_GET_AWARD_LIST_UPDATE: undefined;
    SEND_MODULE_TRAILER_GET_AWARD: number;
  }
}
