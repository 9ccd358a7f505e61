export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** With a task's id. */
    KING_ROAD_DAILY_AWARD: number;
    /** With a box's id, as the next. */
    REQUEST_KING_ROAD_BOX_AWARD: number;
    OPEN_KING_ROAD_BOX_AWARD: number;
    KING_ROAD_RED_POINT: undefined;
    KING_ROAD_UPDATE_VIEW: undefined;
  }
}
