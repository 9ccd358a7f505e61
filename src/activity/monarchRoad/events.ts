export {};

declare module '#core/bus/EventName' {
  interface BusData {
    /** Carries a task's id. */
    KING_ROAD_DAILY_AWARD: number;
    /** These two carry a box's id. */
    REQUEST_KING_ROAD_BOX_AWARD: number;
    OPEN_KING_ROAD_BOX_AWARD: number;
    KING_ROAD_RED_POINT: undefined;
    KING_ROAD_UPDATE_VIEW: undefined;
  }
}
