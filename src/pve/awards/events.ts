export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries the chapter award's id. */
    SEND_CHAPTERAWARD_REQ: number;
    /** `id` is the award's index. */
    REQUEST_CITY_PASS_STAGE_AWARD_DRAW: { id: number };
    CLOSE_CITY_PASS_AWARD_PANEL: undefined;
  }
}
